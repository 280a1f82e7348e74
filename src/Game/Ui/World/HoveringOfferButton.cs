namespace Tidemark.Game;

/// <summary>A button for something that is offered at a place.</summary>
public abstract class HoveringOfferButton : HoveringButton
{
    [Authored] private LoomButton _button = null!;

    /// <summary>Raised when the player has pressed the button.</summary>
    public event Action<HoveringOfferButton>? Processed;

    protected override void OnCreated() => _button.OnClick += () => Processed?.Invoke(this);
}
