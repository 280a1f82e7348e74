namespace Tidemark.Engine;

/// <summary>One text that a file gives to an authored field; it may be one item of a list.</summary>
/// <param name="Owner">The component, the record or whatever else has the field.</param>
/// <param name="Field">The field's name in the file.</param>
/// <param name="Names">The names that the text may hold, if the field says so.</param>
public sealed record WrittenValue(string File, int Line, int Column, Type Owner, string Field, string Text, Type? Names)
{
    public ContentError Mistake(string message) => new(File, Line, Column, message);
}
