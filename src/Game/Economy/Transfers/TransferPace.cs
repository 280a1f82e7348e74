namespace Tidemark.Game;

/// <summary>How many units of goods move at once. The number grows while goods keep moving.</summary>
internal struct TransferPace
{
    private const int MostTicks = (1 << 30) - 1;

    private int _ticks;

    public readonly int Step => Helpers.TransferResourceIncrement(_ticks);

    public void Count(bool hasMoved) => _ticks = hasMoved ? Math.Min(_ticks + 1, MostTicks) : 0;
}
