namespace Tidemark.Game;

/// <summary>A text broken into lines, with their widths in font pixels.</summary>
public sealed class FennelTextInfo
{
    public List<string> String { get; } = [];
    public List<float> Length { get; } = [];

    public int TotalCount => String.Sum(line => line.Length);
    public float MaxLength => Length.Max();

    public void Append(string line, float length)
    {
        String.Add(line);
        Length.Add(length);
    }
}
