namespace Tidemark.Game;

/// <summary>Asks for goods that lie at fixed spots.</summary>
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
