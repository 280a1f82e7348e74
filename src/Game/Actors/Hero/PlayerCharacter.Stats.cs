namespace Tidemark.Game;

// The hero's strength follows from upgrades, equipment and experience.
public sealed partial class PlayerCharacter
{
    private const float IntroHealth = 1000;
    private const float IntroHealthRestore = 1;
    private const float IntroAttackPower = 50;

    [Authored] private List<BaseCharacterAttack> _attacks = [];
    [Authored] private CharacterAttackTriggerSet? _characterAttackTriggerSet;

    private readonly List<(BaseValueContainer Value, Action<float> Listener)> _values = [];
    private float _healthValue;
    private float _healthRestoreValue;
    private bool _initialized;              // set once the hero has started with full health; an upgrade after that does not heal him

    private void JoinValues()
    {
        _initialized = false;
        if (GameplayData.Instance is { } data)
        {
            Follow(data.Health, health => SetHealth(health, _healthRestoreValue));
            Follow(data.HealthRestore, restore => SetHealth(_healthValue, restore));
            Follow(data.AttackPower, SetAttackPower);
            Follow(data.AttackCriticalChance, chance => _attacks.ForEach(attack => attack.CriticalChance = chance));
            Follow(data.Axe, level => _resourceCollector.SetPower(UpgradeType.Axe, (int)level));
            Follow(data.Pickaxe, level => _resourceCollector.SetPower(UpgradeType.Pickaxe, (int)level));
            Follow(data.NewAxe, level => _resourceCollector.SetPower(UpgradeType.NewAxe, (int)level));
            Follow(data.NewPickaxe, level => _resourceCollector.SetPower(UpgradeType.NewPickaxe, (int)level));
            Follow(data.Sickle, level => _resourceCollector.SetPower(UpgradeType.Sickle, (int)level));
            Follow(data.Shovel, level => _resourceCollector.SetPower(UpgradeType.Shovel, (int)level));
            Follow(data.FishingRod, level => _resourceCollector.SetPower(UpgradeType.FishingRod, (int)level));
            Follow(data.PlayerBag, _ => UpdateBag());
            Follow(data.HuntTool, level => _resourceCollector.SetPower(UpgradeType.HuntTool, (int)level));
            Follow(data.SeedTool, level => _resourceCollector.SetPower(UpgradeType.SeedTool, Math.Max(1, (int)level)));
        }
        if (GameSurroundings.Current.IsIntroScene)
        {
            SetHealth(IntroHealth, IntroHealthRestore);
            SetAttackPower(IntroAttackPower);
        }
        _initialized = true;
    }

    private void LeaveValues()
    {
        foreach (var (value, listener) in _values)
            value.Unsubscribe(listener);
        _values.Clear();
    }

    private void Follow(BaseValueContainer value, Action<float> listener)
    {
        _values.Add((value, listener));
        value.Subscribe(listener);
    }

    private void SetHealth(float health, float restore)
    {
        (_healthValue, _healthRestoreValue) = (health, restore);
        ApplyHealth();
    }

    private void ApplyHealth() => _characterHealth.SetParameters(_healthValue, _healthRestoreValue, _initialized ? _characterHealth.Value : null);

    private void SetAttackPower(float power)
    {
        foreach (var attack in _attacks)
            attack.Damage = power;
        _characterAttackTriggerSet?.OnDamageChanged(power);
    }
}
