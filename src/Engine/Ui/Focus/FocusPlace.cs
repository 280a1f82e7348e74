namespace Tidemark.Engine;

/// <summary>Lets keys treat a small widget as if it were as large as its card: they lead to the card, and one frame surrounds both.</summary>
public sealed class FocusPlace : Component
{
    [Authored(IsMain = true)] private Box _card = null!;

    public Box Card => _card;
}
