namespace Tidemark.Game;

/// <summary>The place in a hand for weapons of one kind, such as swords.</summary>
public sealed class CharacterWeapon : CharacterInventoryItem
{
    [Authored(IsMain = true, Names = typeof(WeaponNames))] private List<string> _ids = [];      // the weapons that fit
    [Authored] private CharacterToolController _toolController = null!;
    [Authored] private CharacterAction _toolAction;
    [Authored] private BaseCharacterAttack? _attack;
    [Authored] private CharacterAttackTriggerSet _triggerSet = null!;
    [Authored] private float _damageOverride = -1;                          // above 0 it counts instead of the hero's own strength
    [Authored] private Transform? _bulletAnchor;
    [Authored] private Vfx? _vfx;

    private CharacterWeaponView? _view;

    public float DamageOverride => _damageOverride;

    /// <summary>The tool that shows and hides this place in the hand.</summary>
    public CharacterTool? Tool => field ??= GetComponentInParent<CharacterTool>(includeInactive: true);

    /// <param name="id">The weapon that the hero uses now. If it is of another kind, this place becomes empty.</param>
    public override void SwitchActive(string id)
    {
        var fits = _ids.Contains(id);
        SetActive(fits);
        if (fits)
        {
            Select(id);
            return;
        }
        ReturnView();
        _triggerSet.OnWeaponLaidDown(this);
    }

    protected override void OnDestroyed() => ReturnView();

    private void Select(string id)
    {
        Id = id;
        _toolController.SelectTool(_toolAction);
        ShowView();
        _triggerSet.OnWeaponSelected(this);
        if (_attack is null)
            return;
        _attack.SetToolAction(_toolAction);
        if (GameSettings.Instance.GetWeaponDescriptor(id) is { } weapon)
        {
            if (_attack is CharacterRangedAttack shots && weapon.BulletType != BulletType.None)
                (shots.BulletType, shots.BulletAnchor, shots.Vfx) = (weapon.BulletType, _bulletAnchor, _vfx);
            _attack.AttackPeriod = weapon.AttackPeriod;
            _triggerSet.GetTrigger(this)?.SetRadius(weapon.AttackRadius);
        }
        if (_damageOverride > 0)
            _attack.Damage = _damageOverride;
    }

    private void ShowView()
    {
        if (_view.IsAlive() && _view.Type == Id)
            return;
        ReturnView();
        _view = CharacterWeaponView.Create(Id, Transform);
        if (_view.Trail is { } trail)
            Tool?.TrailRenderers.Add(trail);
    }

    private void ReturnView()
    {
        if (_view.IsAlive())
        {
            if (_view.Trail is { } trail)
                Tool?.TrailRenderers.Remove(trail);
            _view.Destroy();
        }
        _view = null;
    }
}
