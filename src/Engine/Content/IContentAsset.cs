namespace Tidemark.Engine;

/// <summary>
/// An object with a <see cref="ContentFileAttribute"/> that wants to know its name, or to look at its values once they are set.
/// </summary>
public interface IContentAsset
{
    /// <summary>Called once, when all values of the file are set. Other files that it names may not be complete yet.</summary>
    /// <param name="name">The file's name without its ending.</param>
    /// <exception cref="FormatException">The values do not fit together; the message is reported with the file.</exception>
    void OnLoaded(string name);

    /// <summary>Does slow work ahead of time, so that it does not hold up a tick later. It may be called on any thread, or never.</summary>
    void Prepare() { }
}
