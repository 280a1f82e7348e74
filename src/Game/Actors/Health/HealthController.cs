namespace Tidemark.Game;

/// <summary>The health of a character, and the bar that shows it.</summary>
public sealed class HealthController
{
    [Authored] private Transform? _healthBarRoot;           // where the health bar hangs; without it there is no bar
    [Authored] private HealthBarType _healthBarType;

    private BaseHealthBar? _healthBar;
    private float _health;
    private float _armor;

    /// <summary>Raised with true for a loss, otherwise with false. Also raised when the health stays the same.</summary>
    public event Action<bool>? HealthChanged;

    public float InitialHealth { get; set; }
    public float MaxArmor { get; private set; } = float.Epsilon;        // never 0, as other values are divided by it
    public bool IsDead => _health <= 0;

    /// <summary>From 0 to <see cref="InitialHealth"/>.</summary>
    public float Health
    {
        get => _health;
        set
        {
            var isLoss = value < _health;
            _health = Numbers.Clamp(value, 0, InitialHealth);
            HealthChanged?.Invoke(isLoss);
            _healthBar?.UpdateHealthValue(_health, InitialHealth);
        }
    }

    public float Armor
    {
        get => _armor;
        set
        {
            MaxArmor = Math.Max(value, MaxArmor);
            _armor = Numbers.Clamp(value, 0, MaxArmor);
            _healthBar?.ArmorValue = _armor / MaxArmor;
        }
    }

    /// <param name="health">What is left of the health; full health if null.</param>
    public void Initialize(float initialHealth, bool showHealthBar, float? health = null)
    {
        InitialHealth = initialHealth;
        _health = Numbers.Clamp(health ?? initialHealth, 0, initialHealth);
        if (showHealthBar)
            ShowHealthBar();
        HealthChanged?.Invoke(false);
        // When a character becomes stronger, the same health fills less of the bar. Jump shows this without the trail that a blow leaves.
        _healthBar?.Jump(Share);
    }

    public void ShowHealthBar()
    {
        if (_healthBarRoot is not null && !_healthBar.IsAlive())
            _healthBar = BaseHealthBar.Create(_healthBarType, _healthBarRoot, Share);
        Health = _health;
        Armor = _armor;
    }

    /// <summary>Gives the bar back to its pool.</summary>
    public void Deinitialize()
    {
        if (_healthBar.IsAlive())
            _healthBar.Destroy();
        _healthBar = null;
    }

    private float Share => InitialHealth > 0 ? _health / InitialHealth : 1;
}
