namespace Tidemark.Game;

/// <summary>What an empty storehouse shows.</summary>
public sealed class PlaceholderStorehouse : Component
{
    [Authored(IsMain = true)] private Text _text = null!;

    public Text Text => _text;
}
