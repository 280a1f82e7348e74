namespace Tidemark.Game;

/// <inheritdoc cref="ICurrency"/>
[ContentFile("currency")]
public sealed class CurrencyDefinition : ICurrency
{
    [field: Authored] public string Name { get; init; } = "";
    [field: Authored] public Sprite? Icon { get; init; }
}
