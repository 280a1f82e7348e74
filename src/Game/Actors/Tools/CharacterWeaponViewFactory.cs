namespace Tidemark.Game;

/// <summary>Hands out the models of weapons, by their ids.</summary>
public sealed class CharacterWeaponViewFactory : TypedFactory<CharacterWeaponViewFactory, CharacterWeaponView, string>
{
    [Authored] private CharacterWeaponView _weapon = null!;

    protected override CharacterWeaponView? MakeTemplate(string type) => CopyWithModel(_weapon, type);
}
