using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>A flat island with a hero who walks by leaps, and with whatever a test puts on it from the game's own content.</summary>
internal sealed class PlayedIsland : PlayedScene
{
    private const string Common = """
        /Pools: { prefab: ResourcePools }
        /Effects: { prefab: CustomVfxFactory }
        /Level: { Location:, GameplayData: }
        /Camera: { rotation: 50 0 0, position: 0 20 -15, Camera: { fieldOfView: 36, across: 36 }, LevelEye: }
        /Screen: { Canvas:, /Pools: { prefab: ResourceHudPools }, /Messages: { prefab: MessagePools } }
        /Hero:
          position: 0 0 -50
          layer: Player
          RigidBody:
          CapsuleCollider: { radius: 0.4, height: 1.8, center: 0 0.9 0 }
          EntityId: PlayerStorage
          ResourceStorage:
          ResourceCollector: { interval: 0.6, messageInfoHandlerResource: /Messages }
          /Messages: { MessageInfoHandlerResource: { anchor: . } }
          /Reach: { layer: ResourceTrigger, SphereCollider: { radius: 2.5, isTrigger: true }, ResourceTrigger: .. }

        """;

    /// <param name="save">The save of an earlier visit.</param>
    public PlayedIsland(string scene, GameSaveData? save = null, DateTime? now = null)
        : base(GameContent.With(("Trial.scene.yaml", Common + scene)), save, now)
    {
        Scene = World.LoadScene("Trial");
        World.Find<GameplayData>()!.Initialize();
        Hero = Get<ResourceCollector>("Hero");
        foreach (var tool in (UpgradeType[])[UpgradeType.Axe, UpgradeType.Pickaxe, UpgradeType.Sickle, UpgradeType.Shovel])
            Hero.SetPower(tool, 1);
        World.Tick();
    }

    public ResourceCollector Hero { get; }

    /// <summary>The popups that are on the screen.</summary>
    public IReadOnlyList<MessageInfo> Popups => MessageInfoFactory.Instance.ActiveProducts;

    /// <summary>The hero stands there from now on, and looks north.</summary>
    public void WalkTo(float x, float z)
    {
        Hero.Transform.Position = new Vector3(x, 0, z);
        World.Tick();
    }

    public void Carry(ResourceType type, int amount) => Save.AddResource(ResourceStorage.PlayerStorageName, type, amount, "test");
    public int Bag(ResourceType type) => Save.GetResource(ResourceStorage.PlayerStorageName, type);
}
