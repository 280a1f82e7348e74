namespace Tidemark.Game;

/// <summary>What is offered to the player for a while. When he takes it, <typeparamref name="TController"/> gives it to him.</summary>
/// <typeparam name="TActiveController">The class that derives from this one.</typeparam>
public abstract class BaseActiveOfferController<TActiveController, TController, TType> : Singleton<TActiveController>
    where TActiveController : BaseActiveOfferController<TActiveController, TController, TType>
    where TController : BaseOfferController<TController, TType>
    where TType : notnull
{
    private readonly OfferTimeController<TType> _controller = new();

    public event Action<TType, float>? OfferCreated { add => _controller.Created += value; remove => _controller.Created -= value; }
    public event Action<TType>? OfferExpired { add => _controller.Expired += value; remove => _controller.Expired -= value; }

    /// <summary>Seconds that an offer lasts.</summary>
    public abstract float OfferTime { get; }

    /// <summary>What is offered, with the seconds that are left.</summary>
    public IReadOnlyDictionary<TType, float> Active => _controller.Active;

    public bool HasActive() => Active.Count > 0;
    public bool HasActive(TType type) => Active.ContainsKey(type);
    public float GetOfferTime(TType type) => _controller.GetTime(type);

    /// <summary>Offers something, or gives a running offer its full time again.</summary>
    public void CreateOffer(TType type) => _controller.Create(type, OfferTime);

    /// <summary>Gives the player what he has taken, whether or not it was on offer.</summary>
    /// <inheritdoc cref="BaseOfferController{TController, TType}.Create"/>
    public virtual void ApplyOfferBonus(TType type, bool createIcon)
    {
        Singleton<TController>.Instance?.Create(type, createIcon);
        _controller.Remove(type);
    }

    protected override void OnUpdate() => _controller.Update(World.Clock.DeltaTime);
}
