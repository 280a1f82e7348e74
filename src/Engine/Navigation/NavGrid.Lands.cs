namespace Tidemark.Engine;

// Land that waits under the sea is closed, and so is the edge of a cliff. Its neighbours slope down to the water there, and go on
// flat when it has risen.
internal sealed partial class NavGrid
{
    /// <summary>Metres from a beach up to a floor that still belongs to it.</summary>
    public const float HighestFloor = 0.7f;

    /// <summary>So high above the land a floor seems to hang in the air.</summary>
    private const float Hanging = 0.25f;

    private readonly List<string> _sunken = [];

    /// <summary>How much of a cell lies in the surf or at a cliff.</summary>
    private readonly byte[] _edges = new byte[width * depth];

    private int _seenLands = -1;

    /// <summary>Where one stands on the ground itself, with all lands risen.</summary>
    public readonly bool[] IsGround = new bool[width * depth];

    /// <summary>Rises when lands come or go.</summary>
    public int LandVersion { get; private set; }

    /// <summary>Takes the heights and shores of the ground as the lands leave it that are closed now.</summary>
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

    /// <summary>A beach that lies a little too low for a step leads up to a bridge all the same.</summary>
    private void RaiseToFloors(int cell)
    {
        foreach (var next in (ReadOnlySpan<int>)[cell + 1, cell - 1, cell + Width, cell - Width])
        {
            if (!IsGround[next] && Areas[next] != 0 && Heights[next] - Heights[cell] is > MostStep and < HighestFloor)
                Heights[cell] = Heights[next] - MostStep;
        }
    }

    /// <summary>Whether a floor is here that does not lie on land, with all lands risen.</summary>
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
