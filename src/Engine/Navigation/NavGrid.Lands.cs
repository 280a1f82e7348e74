namespace Tidemark.Engine;

// Land that still lies under the sea is closed. Until it rises, the land beside it slopes down to the water.
internal sealed partial class NavGrid
{
    /// <summary>Metres from a beach up to a floor that can still be stepped on from there.</summary>
    public const float HighestFloor = 0.7f;

    /// <summary>A floor at least so many metres above the land hangs in the air.</summary>
    private const float Hanging = 0.25f;

    private readonly List<string> _sunken = [];

    /// <summary>How much of each cell lies in the surf or at a cliff, up to <see cref="Full"/>.</summary>
    private readonly byte[] _edges = new byte[width * depth];

    private int _seenLands = -1;

    /// <summary>Whether walkers stand on the ground itself in a cell, and not on a floor, when all lands have risen.</summary>
    public readonly bool[] IsGround = new bool[width * depth];

    /// <summary>A number that rises when lands come or go.</summary>
    public int LandVersion { get; private set; }

    /// <summary>Takes over the present heights and shores of the ground. Some lands may still lie under the sea.</summary>
    public void FollowLands()
    {
        if (LandVersion == _seenLands || ground?.Without(_sunken) is not { } now)
            return;
        _seenLands = LandVersion;
        for (var cell = 0; cell < Count; cell++)
        {
            if (!IsGround[cell])
                continue;
            var place = CenterOf(cell);
            Heights[cell] = now.HeightAt(place.X, place.Z);
            var edge = (byte)(Full * (1 - now.FootingAt(place.X, place.Z)));
            _covers[cell] = (ushort)(_covers[cell] + edge - _edges[cell]);
            _edges[cell] = edge;
        }
        for (var cell = 0; cell < Count; cell++)
        {
            if (IsGround[cell] && _edges[cell] < Full)
                RaiseToFloors(cell);
        }
    }

    /// <summary>Raises a beach that lies a little too low for the step up to a bridge.</summary>
    private void RaiseToFloors(int cell)
    {
        foreach (var next in (ReadOnlySpan<int>)[cell + 1, cell - 1, cell + Width, cell - Width])
        {
            if (!IsGround[next] && Areas[next] != 0 && Heights[next] - Heights[cell] is > MostStep and < HighestFloor)
                Heights[cell] = Heights[next] - MostStep;
        }
    }

    /// <summary>Whether the cell is a floor that lies on no land, even when all lands have risen.</summary>
    private bool IsInAir(int cell)
    {
        var place = CenterOf(cell);
        return !IsGround[cell] && !(ground?.FootingAt(place.X, place.Z) > 0 && place.Y - ground.HeightAt(place.X, place.Z) < Hanging);
    }

    private void BlockLand(string land, int by)
    {
        LandVersion++;
        if (by > 0)
            _sunken.Add(land);
        else
            _sunken.Remove(land);
    }
}
