namespace Tidemark.Engine;

public sealed class MemoryRecording(short[] samples) : Recording(samples.Length)
{
    protected override void Read(int from, Span<short> piece) => samples.AsSpan(from, piece.Length).CopyTo(piece);
}
