namespace Tidemark.Engine;

/// <summary>The samples of a clip, <see cref="VoiceMixer.Rate"/> a second.</summary>
public abstract class Recording(int length)
{
    /// <summary>Samples.</summary>
    public int Length { get; } = length;

    /// <summary>Reads samples from an index on. After the end of a clip that does not loop comes silence.</summary>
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

    /// <param name="piece">Is never longer than the rest of the clip.</param>
    protected abstract void Read(int from, Span<short> piece);
}
