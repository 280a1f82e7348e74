namespace Tidemark.Game;

/// <summary>Something from which resources fly, or to which they fly.</summary>
public interface IResourceHolder
{
    Transform GetPose(ResourceType type);
}
