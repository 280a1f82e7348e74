namespace Tidemark.Engine;

/// <summary>The names that a text may hold, such as those of all missions. A field asks for them with <c>[Authored(Names = typeof(MissionNames))]</c>.</summary>
public interface INames
{
    /// <summary>The kind of thing that has these names, for the message: "There is no mission 'X'."</summary>
    string Thing { get; }

    /// <summary>All names. If there are none, no text counts as a mistake, so that a test can do with a few files.</summary>
    IEnumerable<string> Find(WrittenContent content);
}
