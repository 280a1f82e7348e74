namespace Tidemark.Engine;

/// <summary>A place in a content file. Lines and columns count from 1.</summary>
internal readonly record struct ContentPlace(int Line, int Column)
{
    public static readonly ContentPlace Start = new(1, 1);
}
