namespace Tidemark.Game;

/// <summary>Asks for goods that wild animals leave, and leads to what lies there already, else to the nearest animal.</summary>
public sealed class HuntMissionCondition : CollectResourceMissionCondition
{
    public override Transform? GetCameraFocus(Transform? defaultTarget) => Follow(present => Nearest.Game(ResourceType, present) ?? defaultTarget);
}
