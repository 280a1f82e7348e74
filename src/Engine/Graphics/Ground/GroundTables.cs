namespace Tidemark.Engine;

/// <summary>Keeps the tables of a ground's heights that were used last.</summary>
internal sealed class GroundTables(GroundRecipe recipe)
{
    private const int Kept = 3;

    private readonly Lazy<GroundTable> _whole = new(() => new GroundTable(recipe.Whole));
    private readonly List<(string[] Risen, Lazy<GroundTable> Table)> _latest = [];

    public GroundTable Whole => _whole.Value;

    /// <summary>The table for these risen lands. Any thread may ask.</summary>
    public GroundTable Find(IEnumerable<string> risen)
    {
        string[] lands = [.. risen.Distinct().Order(StringComparer.Ordinal)];
        if (lands.Length == recipe.Lands.Count)
            return Whole;
        Lazy<GroundTable> table;
        lock (_latest)
        {
            var known = _latest.FindIndex(known => known.Risen.AsSpan().SequenceEqual(lands));
            table = known >= 0 ? _latest[known].Table : new(() => new GroundTable(new Terrain(recipe, lands), Whole));
            if (known >= 0)
                _latest.RemoveAt(known);
            else if (_latest.Count == Kept)
                _latest.RemoveAt(0);
            _latest.Add((lands, table));
        }
        return table.Value;
    }
}
