namespace Tidemark.Game;

/// <summary>Keeps the changes of one kind of money or goods until they are reported. Several gains in a row from one source are reported as one, and so are several expenses.</summary>
internal sealed class ResourceChangeCache
{
    private const string UnknownPlacement = "unknown_placement";

    private readonly List<ResourceState> _changes = [];

    public void Add(int total, int difference, string placement)
    {
        var source = string.IsNullOrWhiteSpace(placement) ? UnknownPlacement : placement;
        for (var i = _changes.Count - 1; i >= 0 && IsTheSameOperation(_changes[i].Diff, difference); i--)
        {
            if (_changes[i].Source != source)
                continue;
            difference += _changes[i].Diff;
            _changes.RemoveAt(i);
            break;
        }
        _changes.Add(new ResourceState(source, total, difference));
    }

    public void Send(Action<ResourceState> report)
    {
        if (_changes.Count == 0)
            return;
        _changes.ForEach(report);
        _changes.Clear();
    }

    private static bool IsTheSameOperation(int one, int other) => one > 0 && other > 0 || one < 0 && other < 0;

    /// <param name="Source">What caused the change.</param>
    /// <param name="Total">How much the player had after the change.</param>
    internal readonly record struct ResourceState(string Source, int Total, int Diff);
}
