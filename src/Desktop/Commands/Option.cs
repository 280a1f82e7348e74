namespace Tidemark.Desktop.Commands;

/// <summary>One option of the command line.</summary>
/// <param name="Value">What stands behind it, as the help shows it; none for a switch.</param>
/// <param name="Take">Puts the value where it belongs; a <see cref="FormatException"/> says what is wrong with it.</param>
internal sealed record Option(string Name, string? Value, string Meaning, Action<Options, string> Take);
