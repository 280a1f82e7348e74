namespace Tidemark.Game;

/// <summary>A button that hovers over a trader.</summary>
public abstract class TraderButton<T> : TypedHoveringButton<T>
{
    [Authored] private LoomButton _button = null!;

    private SpecialOfferTraderCallbackHandler? _handler;

    protected override bool GivesWay => true;

    protected void Hover(SpecialOfferTraderCallbackHandler handler, Transform anchor)
    {
        _handler = handler;
        Hover(anchor);
    }

    protected override void OnCreated() => _button.OnClick += () => _handler?.ShowSpecialOffer();
}
