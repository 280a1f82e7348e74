namespace Tidemark.Game;

/// <summary>Hands out the models of weapons, by their ids. What has a model needs no template of its own.</summary>
public sealed class CharacterWeaponViewFactory : TypedFactory<CharacterWeaponViewFactory, CharacterWeaponView, string>
{
    [Authored] private CharacterWeaponView _weapon = null!;

    private SceneObject? _shelf;

    protected override CharacterWeaponView? MakeTemplate(string type) => ModelTemplates.Make(_weapon, type, ref _shelf, Transform);
}
