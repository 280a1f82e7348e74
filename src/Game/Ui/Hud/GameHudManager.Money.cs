using System.Numerics;

namespace Tidemark.Game;

// The counters of the wallet.
public sealed partial class GameHudManager
{
    /// <summary>Seconds that a counter counts up when money has flown to it.</summary>
    public const float CurrencyFxDuration = 1.5f;

    private const float BounceTime = 0.15f;

    /// <summary>Seconds that a counter waits for new money to fly to it, before it shows the money anyway.</summary>
    private const float GainPatience = 3;
    private const float CatchUpTime = 0.5f;

    private double _catchUpAt = double.PositiveInfinity;

    private ResourceStorageContainer? _backpack;
    private LoomGameSaveData? _wallet;

    /// <summary>Shows the money of the present save and its changes.</summary>
    public void ShowWallet()
    {
        if (LoomGameSaveData.Instance is not { } save)
            return;
        Follow((save as GameSaveData)?.Backpack);
        _wallet?.CurrencyChanged -= OnCurrencyChanged;
        _wallet = save;
        _wallet.CurrencyChanged += OnCurrencyChanged;
        foreach (var currency in Enum.GetValues<Currency>())
            GetCurrencyControl((int)currency).Begin(save.GetCurrency((int)currency));
    }

    /// <param name="duration">Seconds of counting; 0 shows the value at once.</param>
    public void SetCurrency(Currency currency, int value, float duration) => GetCurrencyControl((int)currency).SetValueTo(value, duration);

    /// <summary>Lets money that is already in the wallet fly to its counter, which then catches up.</summary>
    /// <param name="valueGetter">The new value, asked when the first piece arrives.</param>
    /// <param name="sourcePosition">Where the money comes from, on the HUD.</param>
    public void SetCurrencyWithFx(Currency currency, int increaseAmount, Func<int> valueGetter, Vector3 sourcePosition, float counterIncreaseDuration = CurrencyFxDuration)
    {
        if (increaseAmount <= 0)
            return;
        var counter = GetCurrencyControl((int)currency);
        // A counter that was hidden has no place to which money could fly before the next layout.
        counter.SetOnTop(true);
        World.Ui.LayoutAll();
        var target = counter.Image.Transform.Position;
        FlyingCurrencyFx.Show(new FlyingCurrencyFx.ShowOptions
        {
            Currency = currency,
            CurrencyAmount = increaseAmount,
            SourcePosition = sourcePosition with { Z = target.Z },
            TargetPosition = target,
            FirstHitCallback = () => SetCurrency(currency, valueGetter(), counterIncreaseDuration),
            FlyEndRepeatFx = () =>
            {
                World.Tweens.Kill(counter.Root.Transform);
                counter.Root.Transform.DOBounceSimple(0.9f, BounceTime);
            },
        });
    }

    private void Follow(ResourceStorageContainer? backpack)
    {
        _backpack?.ResourceUpdated -= OnResourceUpdated;
        _backpack = backpack;
        _backpack?.ResourceUpdated += OnResourceUpdated;
    }

    // The money for sold things flies to its counter, which must not show it earlier. OnResourceUpdated shows the money that the hero picks up.
    private void OnCurrencyChanged(int currency, int value, int difference, string placement)
    {
        if (difference < 0)
            SetCurrency((Currency)currency, value, 0);
        else if (difference > 0)
            _catchUpAt = World.Clock.UnscaledTime + GainPatience;
    }

    private void CatchUp()
    {
        if (World.Clock.UnscaledTime < _catchUpAt)
            return;
        // While a screen is open, it may still be showing the reward, so the counters wait on.
        _catchUpAt = Eye.IsOn(Attention.Screen) ? World.Clock.UnscaledTime + GainPatience : double.PositiveInfinity;
        if (double.IsFinite(_catchUpAt))
            return;
        foreach (var currency in Enum.GetValues<Currency>())
        {
            if (_wallet!.GetCurrency((int)currency) is var value && GetCurrencyControl((int)currency).Amount != value)
                SetCurrency(currency, value, CatchUpTime);
        }
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (ResourceHelper.ToCurrency(type) is { } currency)
            SetCurrency(currency, amount, 0);
    }
}
