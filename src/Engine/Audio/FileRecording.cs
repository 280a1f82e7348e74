using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>A clip that is read from its file while it plays.</summary>
/// <param name="file">The samples go from the file's present position to its end. The garbage collector closes the file.</param>
internal sealed class FileRecording(FileStream file) : Recording((int)((file.Length - file.Position) / sizeof(short)))
{
    private readonly long _start = file.Position;

    protected override void Read(int from, Span<short> piece)
    {
        var bytes = MemoryMarshal.AsBytes(piece);
        try
        {
            for (var at = _start + from * sizeof(short); bytes.Length > 0;)
            {
                var count = RandomAccess.Read(file.SafeFileHandle, bytes, at);
                if (count == 0)
                    break;
                at += count;
                bytes = bytes[count..];
            }
        }
        catch (IOException)
        {
            // If the disk is gone the tune falls silent, but the game goes on.
        }
        bytes.Clear();
    }
}
