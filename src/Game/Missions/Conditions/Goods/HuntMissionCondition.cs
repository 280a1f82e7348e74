namespace Tidemark.Game;

/// <summary>Asks for goods that wild animals leave, and leads to the nearest: goods that lie there already, or an animal that still runs about.</summary>
public sealed class HuntMissionCondition : CollectResourceMissionCondition
{
    public override Transform? GetCameraFocus(Transform? defaultTarget) => Follow(present => Nearest.Game(ResourceType, present) ?? defaultTarget);
}
