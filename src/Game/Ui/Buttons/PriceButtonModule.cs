namespace Tidemark.Game;

/// <summary>A price on a button. A click pays it, or tells how much is missing.</summary>
public abstract class PriceButtonModule : LoomButtonModule, IPrice
{
    private double _newUntil;
    private double _paidAt = double.NegativeInfinity;

    /// <summary>Raised when the price is paid, or there was none.</summary>
    public event Action? SuccessPurchase;

    /// <summary>Raised with the missing amount when the player cannot pay, but not right after a purchase.</summary>
    public event Action<int>? NotEnough;

    public abstract bool IsFree { get; }

    /// <summary>If false, a click does nothing.</summary>
    protected abstract bool CanBeBought { get; }

    protected override void OnEnabled() => Button?.OnClick += OnClick;
    protected override void OnDisabled() => Button?.OnClick -= OnClick;

    /// <summary>Takes the price from the player, or nothing if he has too little.</summary>
    /// <returns>The missing amount.</returns>
    protected abstract int Pay();

    /// <summary>To be called whenever the button gets a price. A new price cannot be paid for a moment, in case the player double-clicks.</summary>
    /// <param name="isNew">Whether the price differs from the one that stood there before.</param>
    protected void NotePrice(bool isNew) => _newUntil = isNew ? World.Clock.UnscaledTime + IPrice.DoublePress : _newUntil;

    private void OnClick()
    {
        if (!CanBeBought || World.Clock.UnscaledTime < _newUntil)
            return;
        if (Pay() is > 0 and var missing)
        {
            // Right after a purchase a press is often just one too many, so it does not send the player to the store.
            if (World.Clock.UnscaledTime < _paidAt + IPrice.Reading)
                SoundFennelger.Instance?.PlaySfx(AudioLibrary.Instance.Refusal);
            else
                NotEnough?.Invoke(missing);
            return;
        }
        _paidAt = World.Clock.UnscaledTime;
        SuccessPurchase?.Invoke();
    }
}
