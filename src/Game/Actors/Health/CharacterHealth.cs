using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets its object be hurt, healed and killed.</summary>
public sealed partial class CharacterHealth : DamageSource, IAITarget, ITriggerTarget
{
    // Numbers over the body show the damage. Small damage is added up for one number. Unlimited damage, such as that of a deadly fall, shows no number.
    private const float LeastShownDamage = 1;
    private const float MostShownDamage = 10000;

    [Authored] private HealthController _healthController = new();
    [Authored] private bool _activeInDeath;                             // the fallen body stays
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _hitVfx = CustomVfxType.FxHit;
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _healVfx = CustomVfxType.FxHeal;
    [Authored(Names = typeof(WeaponNames))] private string _weaponMask = "";      // the weapons that can hurt this character; all when empty
    [Authored] private float _healthRestore;                            // points a second

    private static readonly Color CriticalColor = new(1, 0.78f, 0.16f);       // red is for the hero's losses

    private bool _isInitialized;
    private bool _isDeathAnnounced;
    private float _untold;                                              // damage that no number has shown yet

    /// <summary>Raised with the attacker, and with whether the hero must revive elsewhere. The object may be switched off by now.</summary>
    public event Action<DamageSource?, bool>? Killed;

    public event Action<DamageSource?>? Attacked;

    /// <summary>Like <see cref="Attacked"/>, but many small hits, such as those of heat, count as one.</summary>
    public event Action<DamageSource?>? Struck;

    public event Action<CharacterHealth>? HealthChanged;
    public event Action<ITriggerTarget>? Disabled;

    public float Value { get => _healthController.Health; set => _healthController.Health = value; }
    public float InitialValue => _healthController.InitialHealth;
    public string WeaponMask => _weaponMask;
    public bool ActiveInDeath => _activeInDeath;
    public override bool Alive => !IsDestroyed && SceneObject.IsActiveInHierarchy && !_healthController.IsDead;

    /// <summary>Whether only a deadly fall can hurt this character now, because the camera shows something else.</summary>
    public bool IsUnwatched => GameplayCamera.Instance is { IsLeaning: true } || IsHero && Eye.IsOn(Attention.Camera);

    public bool IsHealthFull() => Value >= InitialValue;

    /// <summary>One metre from the character, on the side of the source.</summary>
    public Vector3 GetTargetPoint(Transform source) => Transform.Position - Vectors.Direction(Transform.Position - source.Position);

    /// <param name="healthRestore">Points that come back each second.</param>
    /// <param name="value">The health that is left; full health if null.</param>
    public void SetParameters(float health, float healthRestore, float? value = null)
    {
        Initialize();
        Flash(0);
        _untold = 0;
        _healthController.Initialize(health, false, value);
        _healthRestore = healthRestore;
    }

    /// <param name="attacker">Null for most traps.</param>
    /// <param name="respawnAtNearestPoint">Whether the hero cannot get up where he has fallen, and must revive elsewhere.</param>
    public void TakeDamage(DamageSource? attacker, float damage, bool critical, bool respawnAtNearestPoint)
    {
        if (IsSafe() || IsUnwatched && !respawnAtNearestPoint || attacker is { Alive: false } || _isDeathAnnounced)
            return;
        _healthController.ShowHealthBar();
        Value -= damage;
        if (_isFelt)
            Struck?.Invoke(attacker);
        Tell(damage, critical);
        Attacked?.Invoke(attacker);
        if (_healthController.IsDead && !_isDeathAnnounced)
        {
            _isDeathAnnounced = true;
            Killed?.Invoke(attacker, respawnAtNearestPoint);
        }
        if (critical)
            GameplayCamera.Instance?.DoShake(GameplayCamera.ShakeType.Default);
    }

    /// <param name="value">A share of the full health.</param>
    public void Heal(float value)
    {
        Value += InitialValue * value;
        CustomVfx.Create(_healVfx, Transform.Position);
        FeedbacksLibrary.Instance?.HealPlayerCharacter.Play();
        Flash(0);
    }

    public void FullHeal()
    {
        Value = InitialValue;
        ShowHealthBar();
    }

    public void Kill() => SceneObject.SetActive(_activeInDeath);
    public void FakeKill() => TakeDamage(this, float.MaxValue, false, false);

    public void ShowHealthBar() => _healthController.ShowHealthBar();
    public void HidewHealthBar() => _healthController.Deinitialize();

    protected override void OnCreated() => Initialize();

    protected override void OnEnabled()
    {
        Initialize();
        EndFlash();
    }

    protected override void OnUpdate()
    {
        if (_healthRestore > 0 && Value > 0 && !IsHealthFull())
            Value += _healthRestore * World.Clock.DeltaTime;
    }

    protected override void OnDisabled()
    {
        _healthController.Deinitialize();
        EndFlash();
        Disabled?.Invoke(this);
    }

    // SetParameters may be called before OnCreated.
    private void Initialize()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        _healthController.HealthChanged += OnHealthChanged;
    }

    private void Tell(float damage, bool critical)
    {
        _untold += damage;
        if (damage <= LeastShownDamage && !_isFelt || _untold <= LeastShownDamage)
            return;
        if (_untold < MostShownDamage)
            SimpleCounter.Create(-(int)_untold, Transform.Position + Vector3.UnitY, critical ? CriticalColor : Color.White, isHeroes: IsHero);
        _untold = 0;
    }

    private bool IsHero => Id == "Player";

    private bool IsSafe() => IsHero && (GameSettings.Instance.GodMode || GameSurroundings.Current.IsIntroScene);

    private void OnHealthChanged(bool isLoss)
    {
        _isFelt = IsToBeFelt(isLoss);
        if (_isFelt)
        {
            Flash();
            CustomVfx.Create(_hitVfx, Transform.Position + Vector3.UnitY);
        }
        if (_healthController.IsDead)
            Kill();
        else
            _isDeathAnnounced = false;
        HealthChanged?.Invoke(this);
    }
}
