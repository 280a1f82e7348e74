namespace Tidemark.Game;

/// <summary>Switches on the reach that belongs to the character's weapon, even while he holds something else.</summary>
public sealed class CharacterAttackTriggerSet : Component
{
    private const float BoundStay = 1;                                          // seconds for which the ground still shows the reach after the last foe was near

    [Authored] private List<CharacterAttackTrigger> _triggers = [];
    [Authored] private List<CharacterTool> _battleTools = [];                   // the ground shows the reach only while one of these is in hand
    [Authored] private CharacterAttackTrigger? _defaultAttackTrigger;           // the reach that is on while the character has no weapon that can hurt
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

    /// <summary>Switches off the reach of a weapon that was laid down, unless another weapon has taken its place by now.</summary>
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

    public CharacterAttackTrigger? GetTrigger(CharacterWeapon weapon) => _triggers.Find(trigger => trigger.IsApplicableToWeapon(weapon));

    public void OnDamageChanged(float damage)
    {
        var wakes = _damage <= 0 && damage > 0;
        _damage = damage;
        // When the character becomes strong enough to strike, the weapon that he already has gets its reach, too.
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

    /// <summary>Shows on the ground how far the weapon reaches, while a foe is near.</summary>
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
