namespace Tidemark.Game;

/// <summary>Lets only that reach of a character wait for enemies that belongs to the weapon in his hand.</summary>
public sealed class CharacterAttackTriggerSet : Component
{
    private const float BoundStay = 1;                                          // seconds after the last foe was near

    [Authored] private List<CharacterAttackTrigger> _triggers = [];
    [Authored] private List<CharacterTool> _battleTools = [];                   // with these in hand the ground shows their reach
    [Authored] private CharacterAttackTrigger? _defaultAttackTrigger;           // for a weapon that hurts nobody
    [Authored] private bool _controlTriggerBound;

    private float _damage;
    private CharacterWeapon? _weapon;
    private bool _useTriggerBound;
    private double _dangerAt = double.NegativeInfinity;

    public void OnWeaponSelected(CharacterWeapon weapon)
    {
        foreach (var trigger in _triggers)
            trigger.OnWeaponSelected(weapon);
        _weapon = weapon;
        ValidateWeaponSet();
    }

    /// <summary>Without any weapon he strikes nobody. One that gives way to another changes nothing.</summary>
    public void OnWeaponLaidDown(CharacterWeapon weapon)
    {
        if (_weapon != weapon)
            return;
        _weapon = null;
        ValidateWeaponSet();
    }

    public void OnToolSelected(CharacterTool? tool)
    {
        if (!_controlTriggerBound)
            return;
        _useTriggerBound = tool is not null && _battleTools.Contains(tool);
        TryShowTriggerBound();
    }

    /// <summary>The reach of a weapon; none when no trigger serves it.</summary>
    public CharacterAttackTrigger? GetTrigger(CharacterWeapon weapon) => _triggers.Find(trigger => trigger.IsApplicableToWeapon(weapon));

    public void OnDamageChanged(float damage)
    {
        var wakes = _damage <= 0 && damage > 0;
        _damage = damage;
        // The first strength also serves the weapon that he holds already.
        if (wakes && _weapon is not null)
            OnWeaponSelected(_weapon);
        else
            ValidateWeaponSet();
    }

    public void ValidateWeaponSet()
    {
        if (_weapon is not null && (_damage > 0 || _weapon.DamageOverride > 0))
            return;
        foreach (var trigger in _triggers)
            trigger.SetActive(trigger == _defaultAttackTrigger);
    }

    /// <summary>Somewhere on an island there is always a foe. The ground shows the reach only while one is near.</summary>
    public void TryShowTriggerBound()
    {
        if (Doings.Current.IsInDanger)
            _dangerAt = World.Clock.Time;
        var isShown = _useTriggerBound && Enemy.ActiveEnemies.Count > 0 && World.Clock.Time < _dangerAt + BoundStay;
        foreach (var trigger in _triggers)
            trigger.ShowTriggerBound(isShown);
    }

    protected override void OnUpdate()
    {
        if (_useTriggerBound)
            TryShowTriggerBound();
    }
}
