using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>The part of the save that any game needs: the wallet and the switches for sound and vibration.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract partial class LoomGameSaveData : IWallet, IAfterLoadedHandler, IBeforeSaveHandler
{
    [JsonProperty] private List<int> _currencies = [];

    public delegate void CurrencyChangedAction(int index, int value, int difference, string placement);

    /// <summary>Raised when a currency is set, even to the same amount. The index is a <see cref="Currency"/>.</summary>
    public event CurrencyChangedAction? CurrencyChanged;

    [JsonProperty] public bool MuteMusic { get; set; }
    [JsonProperty] public bool MuteSfx { get; set; }
    [JsonProperty] public bool IsHapticEnabled { get; set; } = true;

    /// <summary>Whether the save was created in this run.</summary>
    public bool IsFirstLaunch { get; private set; } = true;

    protected static DateTime Now => World.Current.Clock.UtcNow;

    public int GetCurrency(int index) => index >= 0 && index < _currencies.Count ? _currencies[index] : 0;

    public bool SetCurrency(int index, int value, string placement)
    {
        if (index < 0)
            return false;
        var difference = (long)value - GetCurrency(index);
        while (_currencies.Count <= index)
            _currencies.Add(0);
        _currencies[index] = value;
        CurrencyChanged?.Invoke(index, value, (int)Math.Clamp(difference, int.MinValue, int.MaxValue), placement);
        return true;
    }

    public int ChangeCurrency(int index, int difference, string placement)
    {
        var value = (int)Math.Clamp((long)GetCurrency(index) + difference, int.MinValue, int.MaxValue);
        SetCurrency(index, value, placement);
        return value;
    }

    public virtual void OnAfterLoad() => IsFirstLaunch = false;

    public virtual void OnBeforeSave() { }
}
