namespace Tidemark.Engine;

/// <summary>
/// The names that a text may hold, such as those of all missions. An authored field says so with
/// <c>[Authored(Names = typeof(MissionNames))]</c>, and a slip in it is found when the content is checked.
/// </summary>
public interface INames
{
    /// <summary>The kind of thing that has these names, for the message: "There is no mission 'X'."</summary>
    string Thing { get; }

    /// <summary>All names. None if the files that hold them are missing, as in a test with a few files; then no name counts as a mistake.</summary>
    IEnumerable<string> Find(WrittenContent content);
}
