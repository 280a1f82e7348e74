using System.Numerics;

namespace Tidemark.Game;

// Where everything stands on the chart: the islands lie one above the other.
public sealed partial class IslandsMapScreen
{
    private const string VoyageMission = "See_All_Islands";
    private const int SpotsInTurn = 6;
    private const float RoomAbove = 600;                        // units from the newest island to the top of the chart
    private const float RoomBelow = 270;                        // units from the middle of an island down to below its name and goods
    private const float Bobbing = 6;
    private const float BobbingTime = 1;                        // seconds up, and as many down

    [Authored] private Box _content = null!;
    [Authored] private List<IslandMap> _islandMapTemplates = [];                    // in the order of IslandMapType
    [Authored] private List<IslandMapRoadConstructor> _islandMapRoadConstructors = [];
    [Authored] private List<Box> _islandMapBlueSpots = [];
    [Authored] private List<Vector2> _islandsMapPoints = [];                        // x, and how far the island lies above the one before it
    [Authored] private List<Vector2> _islandsMapRoadPoints = [];
    [Authored] private List<Vector2> _islandsMapBlueSpotPoints = [];
    [Authored] private float _startPlaceY = 300;
    [Authored] private float _wideStretch = 1;                                      // in a wide window the x of each place is multiplied by this
    [Authored] private Box? _ship;                                                  // lies beside the island where the player is
    [Authored] private Vector2 _shipOffset;                                         // from the island to the ship; mirrored for islands on the right

    private readonly List<IslandMap> _islandsMap = [];
    private readonly List<(Box Thing, Vector2 Place, Vector2 Beside)> _placed = [];

    /// <summary>The height of the part of the chart that the window shows, in units of the chart.</summary>
    private float VisibleHeight => _content.Transform.Parent!.GetComponent<Box>()!.Rect.Height;

    private void Build()
    {
        var (settings, save) = (GameSettings.Instance, GameSaveData.Current);
        var (height, start) = (_startPlaceY, FindStart());
        for (var i = 0; i < settings.IslandMapContainers.Count; i++)
        {
            var container = settings.IslandMapContainers[i];
            if (container.Type < 0 || (int)container.Type >= _islandMapTemplates.Count)
                continue;
            var isNewest = settings.GetLastUnlockedIsland() == container.LevelName;
            var opensNow = isNewest && IsIslandFirstUnlockState(container.LevelName);
            var island = World.Instantiate(_islandMapTemplates[(int)container.Type], _content.Transform);
            island.Initialize(this, container, i, opensNow);
            _islandsMap.Add(island);
            if (_islandsMap.Count > 1 && (isNewest || save.WasIslandCompleted(container.LevelName)))
                AddRoad(i, height, opensNow ? island : null);
            var point = _islandsMapPoints[i % _islandsMapPoints.Count];
            height += point.Y;
            Put(island.Box, new Vector2(point.X, height));
            AddSpot(i % SpotsInTurn, height);
            if (container.LevelName == save.CurrentLocation)
                Moor(point.X, height);
            island.IsGoal = container.LevelName == start;
            // With keys instead of the mouse the player starts at this island, or the first key would scroll the chart down to the lowest one.
            if (island.IsGoal)
                island.SceneObject.AddComponent<KeyTap>();
        }
        Arrange();
        ScrollToStart();
    }

    /// <param name="opening">The island that opens when the road has reached it.</param>
    private void AddRoad(int island, float height, IslandMap? opening)
    {
        var road = World.Instantiate(_islandMapRoadConstructors[(island - 1) % _islandMapRoadConstructors.Count], _content.Transform);
        road.Transform.SiblingIndex = _islandsMap[^2].Transform.SiblingIndex;       // the flags of both islands are drawn over the road
        Put(road.GetComponent<Box>()!, _islandsMapRoadPoints[(island - 1) % _islandsMapRoadPoints.Count] + new Vector2(0, height));
        if (opening is null)
            return;
        road.Hide(force: true);
        World.Tweens.Sequence().AppendInterval(UnlockDelay)
            .AppendCallback(() => road.Show(force: false))
            .AppendInterval(road.PointFadeDuration * road.PointCount)
            .AppendCallback(opening.UnlockIsland)
            .SetId(this);
    }

    private void AddSpot(int spot, float height)
    {
        if (spot >= _islandMapBlueSpots.Count || _islandMapBlueSpots.Count != _islandsMapBlueSpotPoints.Count)
            return;
        var shown = World.Instantiate(_islandMapBlueSpots[spot], _content.Transform);
        shown.Transform.SiblingIndex--;
        Put(shown, _islandsMapBlueSpotPoints[spot] + new Vector2(0, height));
    }

    private void Moor(float x, float height)
    {
        if (_ship is null)
            return;
        _ship.Transform.SiblingIndex = _content.Transform.ChildCount - 1;
        Put(_ship, new Vector2(x, height), _shipOffset with { X = x < 0 ? _shipOffset.X : -_shipOffset.X });
        if (_ship.Transform.ChildCount > 0)
            Bob(_ship.Transform.GetChild(0));
    }

    private void Bob(Transform ship) => World.Tweens.Sequence()
        .Append(ship.LocalMoveTo(ship.LocalPosition + Bobbing * Vector3.UnitY, BobbingTime).SetEase(Ease.InOutSine))
        .Append(ship.LocalMoveTo(ship.LocalPosition, BobbingTime).SetEase(Ease.InOutSine))
        .SetLoops(-1).SetUnscaled().SetTarget(ship);

    /// <param name="place">A place on the chart. A wide window stretches its x.</param>
    /// <param name="beside">The way from that place to the thing. It is not stretched.</param>
    private void Put(Box thing, Vector2 place, Vector2 beside = default) => _placed.Add((thing, place, beside));

    /// <summary>The island that the player sees first.</summary>
    private static string FindStart()
    {
        var save = GameSaveData.Current;
        if (GameSettings.Instance.GetLastUnlockedIsland() is not { } newest || save.WasIslandCompleted(newest))
            return GameSaveData.LevelName;
        // At home the story leads underground first, although the ship can already sail to the next island.
        return save.CurrentLocation == GameSaveData.LevelName && !save.WasTutorialStarted(VoyageMission) ? GameSaveData.LevelName : newest;
    }

    /// <summary>Puts everything where it belongs in a window of this shape.</summary>
    private void Arrange()
    {
        var stretch = World.Ui.IsWide ? _wideStretch : 1;
        foreach (var (thing, place, beside) in _placed)
            thing.Position = place with { X = place.X * stretch } + beside;
        var (view, newest) = (VisibleHeight, _islandsMap.Find(island => island.IslandId == GameSettings.Instance.GetLastUnlockedIsland()));
        var height = newest is null ? view : MathF.Max(newest.Box.Position.Y + RoomAbove, view);
        _content.Size = _content.Size with { Y = height };
    }

    private void ScrollToStart()
    {
        var view = VisibleHeight;
        if (_islandsMap.Find(static island => island.IsGoal) is { } start)
            _content.Position = _content.Position with { Y = -FindLowerEdge(start.Box.Position.Y - view / 2, _content.Size.Y - view) };
    }

    /// <summary>The height for the lower edge of the window: near the wanted one, but not across the name or the goods of an island.</summary>
    private float FindLowerEdge(float wanted, float highest)
    {
        var best = 0f;
        foreach (var island in _islandsMap)
        {
            if (island.Box.Position.Y - RoomBelow is var edge && edge >= 0 && edge <= highest && MathF.Abs(edge - wanted) < MathF.Abs(best - wanted))
                best = edge;
        }
        return best;
    }
}
