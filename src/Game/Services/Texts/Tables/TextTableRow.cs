namespace Tidemark.Game;

/// <summary>The cells of one row.</summary>
/// <param name="Line">Where it begins, from 1.</param>
internal readonly record struct TextTableRow(int Line, string[] Cells);
