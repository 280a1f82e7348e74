namespace Tidemark.Game;

/// <summary>Asks for goods, and leads the player to the fixed spots where they lie.</summary>
public sealed class CollectStaticEmmitedResourceMissionCondition : CollectResourceMissionCondition
{
    private StaticResourceEmitter? _previousEmmitedResource;

    public override Transform? GetCameraFocus(Transform? defaultTarget)
    {
        if (defaultTarget is not null)
            return defaultTarget;
        var spot = Nearest.Of(
            IslandMissionsSet.Instance?.StaticResourceEmitters,
            emitter => emitter.ResourceType == ResourceType && emitter.SceneObject.IsActiveInHierarchy && emitter.IsResourceReady);
        if (spot is not null && spot != _previousEmmitedResource)
        {
            Forget();
            HideHintArrow();
            _previousEmmitedResource = spot;
            spot.EmmitedResourceCollected += HideHintArrow;
        }
        return spot?.Transform;
    }

    protected override void OnDeInitialize()
    {
        base.OnDeInitialize();
        Forget();
    }

    private void Forget()
    {
        _previousEmmitedResource?.EmmitedResourceCollected -= HideHintArrow;
        _previousEmmitedResource = null;
    }
}
