using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>A flat meadow of 40 metres, with the game's creatures and a hero whom a test moves by leaps and strikes with.</summary>
internal sealed class PlayedWilds : PlayedScene
{
    private const string Common = """
        /Pools: { prefab: ResourcePools }
        /Creatures: { prefab: CreaturePools }
        /Effects: { prefab: CustomVfxFactory }
        /Level: { Location:, GameplayData:, NavSurface: }
        /Meadow: { NavArea: { area: Walkable, size: 40 1 40 } }
        /Camera: { rotation: 50 0 0, position: 0 20 -15, Camera: { fieldOfView: 36, across: 36 }, LevelEye: }
        /Screen: { Canvas:, /Pools: { prefab: ResourceHudPools } }
        /Hero:
          position: 0 0 -19
          layer: Player
          RigidBody:
          CapsuleCollider: { radius: 0.4, height: 1.8, center: 0 0.9 0 }
          CharacterHealth: { id: Player, activeInDeath: true }
          AIAnimalThreat:

        """;

    /// <param name="save">The save of an earlier visit.</param>
    public PlayedWilds(string scene, GameSaveData? save = null, DateTime? now = null, string? settings = null)
        : base(GameContent.With(("Wilds.scene.yaml", Common + scene), ("GameSettings.Wilds.settings.yaml", settings)), save, now)
    {
        Scene = World.LoadScene("Wilds");
        World.Find<GameplayData>()!.Initialize();
        Hero = Get<CharacterHealth>("Hero");
        Hero.SetParameters(100, 0);
        World.Tick();
    }

    public CharacterHealth Hero { get; }
    public IReadOnlyList<AIEnemy> Enemies => AIEnemyFactory.Instance.ActiveProducts;

    public void HeroLeapsTo(float x, float z)
    {
        Hero.Transform.Position = new Vector3(x, 0, z);
        World.Tick();
    }

    public void HeroHits(CharacterHealth? target, float damage = 5) => target!.TakeDamage(Hero, damage, critical: false, respawnAtNearestPoint: false);
    public void HeroKills(AIEnemy enemy) => HeroHits(enemy.Health, 100_000);

    public float FromHero(Component creature) => Vector3.Distance(creature.Transform.Position, Hero.Transform.Position);
}
