namespace Tidemark.Game;

/// <summary>The reach of one or several weapons. Characters that the weapon in hand cannot hurt are ignored.</summary>
public sealed class CharacterAttackTrigger : CharacterHealthTrigger
{
    [Authored] private List<CharacterWeapon> _weapons = [];

    private CharacterWeapon? _weapon;

    public void OnWeaponSelected(CharacterWeapon weapon)
    {
        _weapon = weapon;
        SetActive(IsApplicableToWeapon(weapon));
    }

    public void SetActive(bool value) => SceneObject.SetActive(value);

    public bool IsApplicableToWeapon(CharacterWeapon weapon) => _weapons.Contains(weapon);

    protected override bool IsValid(CharacterHealth target) =>
        base.IsValid(target) && (_weapon is null || target.WeaponMask.Length == 0 || target.WeaponMask.Contains(_weapon.Id, StringComparison.Ordinal));
}
