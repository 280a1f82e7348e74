namespace Tidemark.Game;

/// <summary>What a counter shows of a kind of money.</summary>
public interface ICurrency
{
    string Name { get; }
    Sprite? Icon { get; }
}
