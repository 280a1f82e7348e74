namespace Tidemark.Game;

/// <summary>The cells of one row.</summary>
/// <param name="Line">The line in which the row begins, counted from 1.</param>
internal readonly record struct TextTableRow(int Line, string[] Cells);
