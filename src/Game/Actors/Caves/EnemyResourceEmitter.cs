using System.Numerics;

namespace Tidemark.Game;

/// <summary>A barrel, a vase or the like. The hero breaks it with his weapon and gets what is inside.</summary>
public sealed class EnemyResourceEmitter : AIEntity<EnemyResourceEmitter, EnemyResourceEmitterType>
{
    private const string Placement = "enemy_resource_emitter";

    [Authored] private int _coins;                  // coins that lie inside, besides what chance gives
    [Authored] private SceneObject? _captive;       // somebody who comes out of the broken thing

    /// <summary>Whether a scroll lies inside, in place of what chance would give.</summary>
    public bool DropScroll { get; set; }

    /// <summary>Under this id the save notes that the barrel is broken. The id depends on where the barrel stands: if you move it in the level, players find it whole again.</summary>
    public string StaticObjectId => field ??= PlaceId.Of(this);

    private string CaveName => SceneObject.Scene?.Name ?? "";

    public override Vector3 GetTargetPoint(Transform source) => Transform.Position;

    protected override void OnCreated()
    {
        base.OnCreated();
        Health?.SetParameters(1, 0);
        if (!GameSettings.Instance.EnemyResourceEmittersAlwaysActive && GameSaveData.Current.WasCaveObjectCollected(CaveName, StaticObjectId))
            SceneObject.SetActive(false);
    }

    protected override void OnKilled(DamageSource? attacker, bool respawnAtNearestPoint)
    {
        base.OnKilled(attacker, respawnAtNearestPoint);
        EnemyResourceEmitterBroken.Create(Type, Transform);
        _captive?.Transform.SetParent(Transform.Parent);
        _captive?.SetActive(true);
        if (GameSurroundings.Current.IsIntroScene)
            return;
        if (!GameSettings.Instance.EnemyResourceEmittersAlwaysActive)
            GameSaveData.Current.CollectCaveObject(CaveName, StaticObjectId);
        if (_coins > 0)
            Resource.CreateSet(ResourceType.Money, Transform.Position, _coins, ResourceBehaviourType.Owed, Placement);
        if (DropScroll)
            Resource.Create(ResourceType.Scroll, Transform.Position, 1, ResourceBehaviourType.Owed, Placement);
        else
            ResourceEnemyDropController.Instance?.DropContents(Transform.Position, Placement);
    }
}
