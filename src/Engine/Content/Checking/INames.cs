namespace Tidemark.Engine;

/// <summary>
/// The names that a text may hold, such as those of all missions. An authored field says so with
/// <c>[Authored(Names = typeof(MissionNames))]</c>, and a slip in it is found when the content is checked.
/// </summary>
public interface INames
{
    /// <summary>The kind of thing that has these names, for the message: "There is no mission 'X'."</summary>
    string Thing { get; }

    /// <summary>All names; none when the content lacks the files that would tell them, as a few files in a test do.</summary>
    IEnumerable<string> Find(WrittenContent content);
}
