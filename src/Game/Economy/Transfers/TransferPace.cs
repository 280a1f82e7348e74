namespace Tidemark.Game;

/// <summary>How much moves at once: ever more while it goes on, one unit again after a pause.</summary>
internal struct TransferPace
{
    private const int MostTicks = (1 << 30) - 1;

    private int _ticks;

    public readonly int Step => Helpers.TransferResourceIncrement(_ticks);

    public void Count(bool hasMoved) => _ticks = hasMoved ? Math.Min(_ticks + 1, MostTicks) : 0;
}
