namespace Tidemark.Engine;

/// <summary>Small values that outlive the run, by key.</summary>
public sealed class Preferences(FileStore files)
{
    private readonly FileStore _files = files;

    public void Flush() => _ = _files;
}
