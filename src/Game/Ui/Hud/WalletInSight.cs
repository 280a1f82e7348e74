namespace Tidemark.Game;

/// <summary>Keeps a counter of the wallet in sight while the player has to know what he can afford.</summary>
public sealed class WalletInSight : Component
{
    [Authored(IsMain = true)] private Currency _currency;

    private CurrencyControl? _counter;
    private bool _wasInFront;

    // While another page is in front, that page decides whether the counter is seen.
    private bool IsInFront => UIScreenLayout.Screens is not [.., Component front] || front.SceneObject.Scene == SceneObject.Scene;

    protected override void OnEnabled() => _counter = HudManager.HasInstance ? HudManager.Instance.GetCurrencyControl((int)_currency) : null;

    // Lifts the counter in every tick, since it sinks back whenever coins have flown to it.
    protected override void OnLateUpdate()
    {
        var isInFront = IsInFront;
        if (isInFront || _wasInFront)
            _counter?.SetOnTop(isInFront);
        _wasInFront = isInFront;
    }

    protected override void OnDisabled()
    {
        if (_counter.IsAlive())
            _counter.SetOnTop(false);
    }
}
