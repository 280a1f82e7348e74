namespace Tidemark.Game;

/// <summary>The name and the icon of a kind of money.</summary>
public interface ICurrency
{
    string Name { get; }
    Sprite? Icon { get; }
}
