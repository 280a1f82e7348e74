using System.Numerics;

namespace Tidemark.Game;

/// <summary>A backpack that lies on the ground.</summary>
public sealed class BackpackResource : FakeResource
{
    [Authored] private CharacterBackpack _backpack = null!;

    public static BackpackResource Create(BackpackType type, Vector3 position)
    {
        var resource = (BackpackResource)Create(FakeResourceType.Backpack, position);
        resource.Initialize(type);
        return resource;
    }

    public void Initialize(BackpackType type) => _backpack.Select(type);
}
