using System.Numerics;

namespace Tidemark.Game;

/// <summary>A pickup that looks like a small pet.</summary>
public sealed class CharacterPetResource : FakeResource
{
    [Authored] private List<Look> _pets = [];

    public static CharacterPetResource Create(CharacterPetType type, Vector3 position)
    {
        var resource = (CharacterPetResource)Create(FakeResourceType.CharacterPet, position);
        resource.Initialize(type);
        return resource;
    }

    public void Initialize(CharacterPetType type)
    {
        foreach (var look in _pets)
            look.Object.SetActive(look.Type == type);
    }

    public sealed class Look
    {
        [field: Authored] public CharacterPetType Type { get; private set; }
        [field: Authored] public SceneObject Object { get; private set; } = null!;
    }
}
