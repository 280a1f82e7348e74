using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>A flat meadow of 40 metres, with the game's creatures and a hero whom a test moves by leaps and strikes with.</summary>
internal sealed class PlayedWilds : IDisposable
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
    {
        var content = GameContent.Read();
        content.AddText("Wilds.scene.yaml", Common + scene);
        if (settings is not null)
            content.AddText("GameSettings.Wilds.settings.yaml", settings);
        World = new World(content, now ?? new DateTime(2030, 1, 1)) { ThrowsErrors = true };
        LoomGameSaveData.SetDataProvider(new JsonFileProvider<GameSaveData>("wilds.json", useGzip: RuntimeMode.Disabled, useBson: RuntimeMode.Disabled) { Data = save ?? new GameSaveData() });
        Scene = World.LoadScene("Wilds");
        World.Find<GameplayData>()!.Initialize();
        Hero = Get<CharacterHealth>("Hero");
        Hero.SetParameters(100, 0);
        World.Tick();
    }

    public World World { get; }
    public Scene Scene { get; }
    public CharacterHealth Hero { get; }
    public GameSaveData Save => GameSaveData.Current;
    public IReadOnlyList<AIEnemy> Enemies => AIEnemyFactory.Instance.ActiveProducts;

    public T Get<T>(string path) where T : class => Scene.Find(path)!.GetComponent<T>()!;

    public void HeroLeapsTo(float x, float z)
    {
        Hero.Transform.Position = new Vector3(x, 0, z);
        World.Tick();
    }

    public void HeroHits(CharacterHealth? target, float damage = 5) => target!.TakeDamage(Hero, damage, critical: false, respawnAtNearestPoint: false);
    public void HeroKills(AIEnemy enemy) => HeroHits(enemy.Health, 100_000);

    public float FromHero(Component creature) => Vector3.Distance(creature.Transform.Position, Hero.Transform.Position);

    public void Run(float seconds) => World.Run(seconds);

    /// <summary>Leaves the level; the save goes on.</summary>
    public GameSaveData Leave()
    {
        var save = Save;
        Dispose();
        return save;
    }

    public void Dispose() => World.Dispose();
}
