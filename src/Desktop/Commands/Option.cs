namespace Tidemark.Desktop.Commands;

/// <summary>One option of the command line.</summary>
/// <param name="Value">The name that the help gives its value; none for a switch.</param>
/// <param name="Take">Puts the value where it belongs; a <see cref="FormatException"/> says what is wrong with it.</param>
/// <param name="TakeMore">Puts a second value where it belongs, which may be left out; null for an option that never has one.</param>
internal sealed record Option(string Name, string? Value, string Meaning, Action<Options, string> Take, Action<Options, string>? TakeMore = null);
