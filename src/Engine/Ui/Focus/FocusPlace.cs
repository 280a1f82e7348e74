namespace Tidemark.Engine;

/// <summary>Lets keys see a small widget as large as the card that it belongs to: they go there and frame it as one.</summary>
public sealed class FocusPlace : Component
{
    [Authored(IsMain = true)] private Box _card = null!;

    public Box Card => _card;
}
