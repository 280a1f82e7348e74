namespace Tidemark.Engine;

/// <summary>Lets keys treat a small widget as if it were as large as its card.</summary>
public sealed class FocusPlace : Component
{
    [Authored(IsMain = true)] private Box _card = null!;

    public Box Card => _card;
}
