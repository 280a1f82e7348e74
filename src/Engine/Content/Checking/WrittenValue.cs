namespace Tidemark.Engine;

/// <summary>One text that a file gives to an authored field.</summary>
/// <param name="Owner">The class that has the field.</param>
/// <param name="Field">The field's name in the file.</param>
/// <param name="Names">The <see cref="INames"/> class that lists the allowed texts, if the field has one.</param>
public sealed record WrittenValue(string File, int Line, int Column, Type Owner, string Field, string Text, Type? Names)
{
    public ContentError Mistake(string message) => new(File, Line, Column, message);
}
