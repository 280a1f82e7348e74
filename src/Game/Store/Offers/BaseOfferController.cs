namespace Tidemark.Game;

/// <summary>Counts how long the player may keep a thing, such as a pet, and then how long he has to do without it.</summary>
/// <typeparam name="TController">The class that derives from this one.</typeparam>
/// <typeparam name="TType">Tells the things apart, such as the different pets.</typeparam>
public abstract class BaseOfferController<TController, TType> : Singleton<TController>
    where TController : BaseOfferController<TController, TType>
    where TType : notnull
{
    [Authored] private bool _useIcon = true;

    private readonly OfferTimeController<TType> _controller = new();
    private readonly OfferTimeController<TType> _cooldownController = new();
    private TimerIcon? _timerIcon;

    /// <summary>Raised when the player gets something, with the seconds that he may keep it.</summary>
    public event Action<TType, float>? Created { add => _controller.Created += value; remove => _controller.Created -= value; }

    /// <inheritdoc cref="Created"/>
    public event Action<TType, float>? OfferCreated { add => _controller.Created += value; remove => _controller.Created -= value; }

    /// <summary>Raised when the time is up, but not when something is taken away earlier.</summary>
    public event Action<TType>? Expired { add => _controller.Expired += value; remove => _controller.Expired -= value; }

    /// <inheritdoc cref="Expired"/>
    public event Action<TType>? OfferExpired { add => _controller.Expired += value; remove => _controller.Expired -= value; }

    /// <summary>Seconds that the player may keep the thing.</summary>
    public abstract float Time { get; }

    public virtual TimerIconType TimerIconType => TimerIconType.None;

    /// <summary>What the player has now, with the seconds that are left.</summary>
    public IReadOnlyDictionary<TType, float> Active => _controller.Active;

    /// <summary>What the player has to wait for, with the seconds that are left.</summary>
    public IReadOnlyDictionary<TType, float> ActiveCooldown => _cooldownController.Active;

    public bool CanCreate => Active.Count == 0 && ActiveCooldown.Count == 0;

    /// <summary>Seconds that the player waits before he can have the thing again.</summary>
    protected abstract float CooldownTime { get; }

    /// <summary>Whether the player can use the thing where he is.</summary>
    protected virtual bool IsOfUse => true;

    public bool HasActive() => Active.Count > 0;
    public bool HasActive(TType type) => Active.ContainsKey(type);
    public bool HasActiveCooldown(TType type) => ActiveCooldown.ContainsKey(type);
    public float GetActiveCooldown(TType type) => _cooldownController.GetTime(type);
    public float GetOfferTime(TType type) => _controller.GetTime(type);

    /// <param name="createIcon">Whether the HUD shows how much time is left.</param>
    public virtual void Create(TType type, bool createIcon)
    {
        _controller.Create(type, Time);
        if (_useIcon && createIcon)
            CreateTimerIcon(type);
    }

    /// <summary>Shows on the HUD how much time is left.</summary>
    public void CreateTimerIcon(TType type)
    {
        // The HUD outlives the level, so the icon from the level before may still be there.
        RemoveTimerIcon();
        _timerIcon = TimerIcon.Create(TimerIconType, GetIcon(type), Time, GetOfferTime(type));
        _timerIcon.ReturnedToFactory += OnTimerIconReturned;
    }

    /// <summary>Takes the thing away early, without a waiting time after it.</summary>
    public void Remove(TType type) => _controller.Remove(type);

    /// <summary>Takes everything away, and ends the waiting times too.</summary>
    public void RemoveAllOffers()
    {
        _controller.Clear();
        _cooldownController.Clear();
        RemoveTimerIcon();
    }

    protected abstract Sprite? GetIcon(TType type);

    protected override void OnCreated() => _controller.Expired += Rest;

    protected override void OnUpdate()
    {
        var seconds = World.Clock.DeltaTime;
        var isHeld = Eye.IsOn(Attention.Screen) || !IsOfUse;
        _controller.Update(isHeld ? 0 : seconds);
        _timerIcon?.IsHeld = isHeld;
        _cooldownController.Update(seconds);
    }

    private void Rest(TType type) => _cooldownController.Create(type, CooldownTime);

    private void RemoveTimerIcon()
    {
        if (_timerIcon.IsAlive())
            _timerIcon.Destroy();
        _timerIcon = null;
    }

    // Forgets the icon when it returns to its factory, which may soon hand it out for something else.
    private void OnTimerIconReturned(TypedFactoryProduct<TimerIconType> icon)
    {
        icon.ReturnedToFactory -= OnTimerIconReturned;
        if (icon == _timerIcon)
            _timerIcon = null;
    }
}
