namespace Tidemark.Engine;

/// <summary>A clip as devices play it, with <see cref="VoiceMixer.Rate"/> samples a second.</summary>
public abstract class Recording(int length)
{
    /// <summary>Samples.</summary>
    public int Length { get; } = length;

    /// <summary>Fills a piece with the samples from a place on. Any thread may ask.</summary>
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

    /// <param name="piece">Ends with the clip at the latest.</param>
    protected abstract void Read(int from, Span<short> piece);
}
