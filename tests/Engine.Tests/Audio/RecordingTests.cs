namespace Tidemark.Engine.Tests.Audio;

public sealed class RecordingTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("tidemark-tunes-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData(true, new short[] { 2, 3, 1, 2, 3, 1, 2 })]
    [InlineData(false, new short[] { 2, 3, 0, 0, 0, 0, 0 })]
    public void ATuneOnTheDiskGoesOnLikeASoundInMemory(bool loops, short[] expected)
    {
        var bakes = new BakeCache(_folder.FullName);
        bakes.Write("tune", [1, 0, 2, 0, 3, 0]);
        using var file = bakes.Open("tune")!;
        foreach (var recording in (Recording[])[new MemoryRecording([1, 2, 3]), new FileRecording(file)])
        {
            var piece = new short[7];
            recording.Read(1, piece, loops);
            Assert.Equal(expected, piece);
        }
    }
}
