namespace Tidemark.Game;

/// <summary>What counters and rewards show of a kind of money.</summary>
[ContentFile("currency")]
public sealed class CurrencyDefinition : ICurrency
{
    [field: Authored] public string Name { get; init; } = "";
    [field: Authored] public Sprite? Icon { get; init; }
}
