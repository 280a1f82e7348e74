namespace Tidemark.Game;

/// <summary>What the levels of an upgrade cost and bring.</summary>
public sealed class UpgradeEconomyDescriptor
{
    [Authored] private UpgradeProgressionDescriptor _valueProgression = new();
    [Authored] private UpgradeProgressionDescriptor _priceProgression = new();
    [Authored] private int _roundPriceTo = 10;

    [field: Authored] public UpgradeType UpgradeType { get; private set; }
    [field: Authored] public int InitialLevel { get; private set; }

    /// <summary>The price of reaching a level, rounded down.</summary>
    public int GetPrice(int level) => _roundPriceTo == 0 ? 0 : (int)MathF.Round(_priceProgression.GetValue(level)) / _roundPriceTo * _roundPriceTo;

    public float GetValue(int level) => _valueProgression.GetValue(level);

    public UpgradeEconomyDescriptor For(UpgradeType type)
    {
        var copy = (UpgradeEconomyDescriptor)MemberwiseClone();
        copy.UpgradeType = type;
        return copy;
    }
}
