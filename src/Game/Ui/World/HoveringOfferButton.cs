namespace Tidemark.Game;

/// <summary>Stands for something that is offered at a place, and tells when the player wants it.</summary>
public abstract class HoveringOfferButton : HoveringButton
{
    [Authored] private LoomButton _button = null!;

    /// <summary>Raised when the player has pressed the button.</summary>
    public event Action<HoveringOfferButton>? Processed;

    protected override void OnCreated() => _button.OnClick += () => Processed?.Invoke(this);
}
