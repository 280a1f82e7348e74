namespace Tidemark.Engine;

/// <summary>An object described by a content file that wants to know when its values are set.</summary>
public interface IContentAsset
{
    /// <summary>Called when the values of the file are set. Other files that it names may still be incomplete.</summary>
    /// <param name="name">The file's name without its ending.</param>
    /// <exception cref="FormatException">The values do not fit together; the message is reported with the file.</exception>
    void OnLoaded(string name);

    /// <summary>Does slow work ahead of time, so that it does not hold up a tick later. It may be called on any thread, or never.</summary>
    void Prepare() { }
}
