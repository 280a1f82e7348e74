namespace Tidemark.Game;

/// <summary>Asks for goods that wild animals leave, and leads to such goods or to an animal.</summary>
public sealed class HuntMissionCondition : CollectResourceMissionCondition
{
    public override Transform? GetCameraFocus(Transform? defaultTarget) => Follow(present => Nearest.Game(ResourceType, present) ?? defaultTarget);
}
