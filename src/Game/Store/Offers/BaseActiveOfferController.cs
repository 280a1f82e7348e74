namespace Tidemark.Game;

/// <summary>Gives the player the thing that was offered, and can remember an offer that he has not taken.</summary>
/// <typeparam name="TActiveController">The class that derives from this one.</typeparam>
public abstract class BaseActiveOfferController<TActiveController, TController, TType> : Singleton<TActiveController>
    where TActiveController : BaseActiveOfferController<TActiveController, TController, TType>
    where TController : BaseOfferController<TController, TType>
    where TType : notnull
{
    private readonly OfferTimeController<TType> _controller = new();

    public event Action<TType, float>? OfferCreated { add => _controller.Created += value; remove => _controller.Created -= value; }
    public event Action<TType>? OfferExpired { add => _controller.Expired += value; remove => _controller.Expired -= value; }

    /// <summary>Seconds for which an offer that was not taken is remembered.</summary>
    public abstract float OfferTime { get; }

    /// <summary>The offers that were not taken, with the seconds until they are forgotten.</summary>
    public IReadOnlyDictionary<TType, float> Active => _controller.Active;

    public bool HasActive() => Active.Count > 0;
    public bool HasActive(TType type) => Active.ContainsKey(type);
    public float GetOfferTime(TType type) => _controller.GetTime(type);

    /// <summary>Remembers an offer that the player has not taken, so that the next one does not come too soon.</summary>
    public void CreateOffer(TType type) => _controller.Create(type, OfferTime);

    /// <summary>Gives the player the thing that was offered.</summary>
    /// <inheritdoc cref="BaseOfferController{TController, TType}.Create"/>
    public virtual void ApplyOfferBonus(TType type, bool createIcon)
    {
        Singleton<TController>.Instance?.Create(type, createIcon);
        _controller.Remove(type);
    }

    protected override void OnUpdate() => _controller.Update(World.Clock.DeltaTime);
}
