namespace Tidemark.Game;

/// <summary>Hands out the models of weapons, by their ids. A weapon that has a model needs no template of its own.</summary>
public sealed class CharacterWeaponViewFactory : TypedFactory<CharacterWeaponViewFactory, CharacterWeaponView, string>
{
    [Authored] private CharacterWeaponView _weapon = null!;

    protected override CharacterWeaponView? MakeTemplate(string type) => CopyWithModel(_weapon, type);
}
