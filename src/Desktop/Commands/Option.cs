namespace Tidemark.Desktop.Commands;

/// <summary>One option of the command line.</summary>
/// <param name="Value">What the help calls the value, such as FILE; null for an option without a value.</param>
/// <param name="Take">Stores the value in the options; throws a <see cref="FormatException"/> if it is wrong.</param>
/// <param name="TakeMore">Stores a second value, which may be left out; null for an option without one.</param>
internal sealed record Option(string Name, string? Value, string Meaning, Action<Options, string> Take, Action<Options, string>? TakeMore = null);
