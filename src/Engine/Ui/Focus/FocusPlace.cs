namespace Tidemark.Engine;

/// <summary>Lets the focus treat a small widget as if it were the whole card around it. The focus frame surrounds the card, and the arrow keys find the widget more easily.</summary>
public sealed class FocusPlace : Component
{
    [Authored(IsMain = true)] private Box _card = null!;

    public Box Card => _card;
}
