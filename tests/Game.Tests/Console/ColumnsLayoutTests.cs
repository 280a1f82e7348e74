/*
 * Checks where ColumnsLayout puts its items and how large it makes them, on a small screen written
 * as text and loaded into a UiBench. Write sets the layout under test into a box of 400 by 300,
 * and PlaceOf reads back the corner of each item, rounded so that equal places compare as equal.
 */
using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class ColumnsLayoutTests
{
    /// <summary>
    /// Five items filled by columns into four columns need two rows, so three columns are used and
    /// the fourth stays empty. A column count of 0 puts all items in one row.
    /// </summary>
    [Theory]
    [InlineData(5, "2", "0,0 1,0 0,1 1,1 0,2")]
    [InlineData(5, "{ columns: 2, fillMode: ByColumns }", "0,0 0,1 0,2 1,0 1,1")]
    [InlineData(5, "{ columns: 4, fillMode: ByColumns }", "0,0 0,1 1,0 1,1 2,0")]
    [InlineData(3, "0", "0,0 1,0 2,0")]
    public void ItemsFillRowsOrColumns(int count, string layout, string places)
    {
        using var bench = new UiBench(Write(layout, string.Concat(Enumerable.Range(0, count).Select(number => $"  /{number}: {{ Box: {{ size: 50 20 }} }}\n"))));
        var boxes = Enumerable.Range(0, count).Select(number => bench.Get<Box>($"/Screen/Items/{number}")).ToList();
        // Each distinct coordinate becomes a column or row number by its rank. Y grows upwards, so
        // it is negated to count rows from the top.
        var (columns, rows) = (Distinct(box => PlaceOf(box).X), Distinct(box => -PlaceOf(box).Y));
        Assert.Equal(places, string.Join(' ', boxes.Select(box => $"{columns.IndexOf(PlaceOf(box).X)},{rows.IndexOf(-PlaceOf(box).Y)}")));

        List<float> Distinct(Func<Box, float> get) => [.. boxes.Select(get).Distinct().Order()];
    }

    [Fact]
    public void AColumnIsAsWideAsItsWidestItemAndTheRestGoesToWhoWantsIt()
    {
        using var bench = new UiBench(Write("{ columns: 2, spacing: 10, expandChildWidth: false, expandChildHeight: false }", """
              /0: { Box: { size: 50 20 } }
              /1: { Box: { size: 0 30 }, LayoutItem: { min: 0, preferred: 40 -1, flexible: 1 0 } }
              /2: { Box: { size: 80 20 } }
              /3: { Box: { size: 60 40 } }

            """));
        // The first column is 80 wide, after item 2, and the spacing takes 10, so the flexible
        // item gets 400 - 80 - 10 = 310. Its height is the 30 of its own row.
        Assert.Equal(new Vector2(310, 30), bench.Get<Box>("/Screen/Items/1").Rect.Size);
        Assert.Equal(50, bench.Get<Box>("/Screen/Items/0").Rect.Width);
        Assert.Equal(PlaceOf(bench.Get<Box>("/Screen/Items/1")).X, PlaceOf(bench.Get<Box>("/Screen/Items/3")).X);
        // The first row is 30 high, after item 1, and the spacing adds 10.
        Assert.Equal(40, PlaceOf(bench.Get<Box>("/Screen/Items/0")).Y - PlaceOf(bench.Get<Box>("/Screen/Items/2")).Y);
    }

    private static string Write(string layout, string items) => $"/Screen:\n Canvas:\n /Items:\n  Box: {{ size: 400 300 }}\n  ColumnsLayout: {layout}\n{items}";

    /// <summary>Where the upper left corner of a box lies in its parent.</summary>
    private static Vector2 PlaceOf(Box box) => new(MathF.Round(box.Transform.LocalPosition.X + box.Rect.Min.X), MathF.Round(box.Transform.LocalPosition.Y + box.Rect.Max.Y));
}
