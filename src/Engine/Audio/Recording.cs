namespace Tidemark.Engine;

/// <summary>A clip as devices play it, with <see cref="VoiceMixer.Rate"/> samples a second.</summary>
public abstract class Recording(int length)
{
    /// <summary>Samples.</summary>
    public int Length { get; } = length;

    /// <summary>Fills a piece of memory with the samples of the clip from an index on. Any thread may ask.</summary>
    public void Read(int from, Span<short> piece, bool loops)
    {
        while (piece.Length > 0)
        {
            var count = Math.Min(piece.Length, Length - from);
            Read(from, piece[..count]);
            piece = piece[count..];
            from = 0;
            if (loops)
                continue;
            piece.Clear();
            return;
        }
    }

    /// <param name="piece">Gets the samples. It is never longer than the rest of the clip.</param>
    protected abstract void Read(int from, Span<short> piece);
}
