using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>A lawn with the game's own hero, whom keys and fingers lead, and with foes that only stand there.</summary>
internal sealed class Arena : PlayedScene
{
    private const string Common = """
        /Ground: { Ground: Lawn, NavSurface:, SampleGround: }
        /Pools: { prefab: ResourcePools }
        /Effects: { prefab: CustomVfxFactory }
        /Fights: { prefab: FightPools }
        /Camera: { prefab: LevelCamera }
        /Screen:
          Canvas:
          UiInput:
          /Stick: { prefab: Joystick }
          /Pools: { prefab: ResourceHudPools }
          /Messages: { prefab: MessagePools }
          /Fights: { prefab: FightHudPools }
        /Hero: { prefab: Hero }

        """;

    private const string Foe = """
        layer: Player
        RigidBody:
        CapsuleCollider: { radius: 0.4, height: 1.8, center: 0 0.9 0 }
        CharacterHealth: { id: Enemy }
        """;

    /// <param name="scene">What else stands there.</param>
    /// <param name="location">What kind of level it is.</param>
    /// <param name="prepare">Changes the save before the hero comes.</param>
    public Arena(string scene = "", string location = "Location:", Action<GameSaveData>? prepare = null)
        : base(GameContent.With(("Foe.prefab.yaml", Foe), ("Arena.scene.yaml", $"/Level: {{ {location} }}\n{Common}{scene}")))
    {
        Save.IntroWasPassed = true;
        prepare?.Invoke(Save);
        // What the game does before its first level.
        var values = World.CreateObject("Values").AddComponent<GameplayData>();
        values.Initialize();
        Scene = World.LoadScene("Arena");
        World.Tick();
    }

    public PlayerCharacter Hero => Get<PlayerCharacter>("Hero");
    public Joystick Stick => Joystick.Instance!;

    /// <summary>Somebody who only takes blows.</summary>
    public CharacterHealth AddFoe(float x, float z, float health = 100)
    {
        var foe = World.Instantiate(World.Content.FindPrefab("Foe")!).GetComponent<CharacterHealth>()!;
        foe.Transform.Position = new Vector3(x, 0, z);
        foe.SetParameters(health, 0);
        return foe;
    }

    /// <summary>Puts a weapon into the hero's hand.</summary>
    public void Arm(string weapon) => Save.EnsureItemEquipped(weapon, ItemRarity.Common);
}
