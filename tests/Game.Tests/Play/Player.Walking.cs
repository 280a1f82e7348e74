using System.Numerics;

namespace Tidemark.Game.Tests;

// His finger on the stick.
internal sealed partial class Player
{
    private const int Finger = 1;
    private const float Pull = 200;                         // pixels, more than the stick can tilt
    private const float Sight = 1.2f;                       // metres that the scout may be ahead
    private const float Patience = 8;                       // seconds without coming nearer

    private static readonly Vector2[] Thumbs = [new(0.5f, 0.2f), new(0.3f, 0.35f), new(0.7f, 0.35f)];       // shares of the window

    private NavAgent? _scout;
    private bool _isPulling;
    private int _thumb;

    private Vector2 StickPlace => World.Platform.Window.Size * Thumbs[_thumb];

    /// <summary>Walks to the thing with this name.</summary>
    public void WalkTo(string name) => WalkTo(Find(name).Transform.Position);

    /// <summary>Walks to a place around everything that stands in the way.</summary>
    /// <param name="near">Metres that are near enough.</param>
    /// <param name="isOver">Ends the way sooner.</param>
    public void WalkTo(Vector3 goal, float near = 0.25f, Func<bool>? isOver = null)
    {
        OpenWay(goal);
        TakeTide(goal, isOver);
        CrossSlabs(goal, isOver);
        var (scout, level) = (SendScout(goal), Level);
        var (best, last, untried) = (float.PositiveInfinity, Time, new Stack<Vector2>(Sides));
        while (!IsHeroThere || Distance(Place, goal) > near && isOver?.Invoke() != true)
        {
            if (Attend())
            {
                // A gate or lift has taken him in.
                if (Level != level && isOver?.Invoke() != true)
                    throw new StrayedException();
                (scout, last) = (SendScout(goal), Time);
                continue;
            }
            var isThere = !scout.IsPathPending && scout.RemainingDistance < 0.1f;
            var rest = Distance(Place, scout.Transform.Position) + (isThere ? Distance(scout.Transform.Position, goal) : scout.RemainingDistance);
            // Bamboo may have closed the way again meanwhile.
            if (isThere && Distance(scout.Transform.Position, goal) > 3 && OpenWay(goal))
            {
                (scout, best, last) = (SendScout(goal), float.PositiveInfinity, Time);
                continue;
            }
            if (rest < best - 0.3f)
                (best, last) = (rest, Time);
            if (Time > last + Patience)
            {
                // He may have put his finger on something that lies over the level.
                LetGo();
                _thumb = (_thumb + 1) % Thumbs.Length;
                if (!TryAnotherWay(untried))
                    throw new StuckException($"There is no way to {goal.X:0.0} {goal.Z:0.0}. {this}");
                (scout, best, last) = (SendScout(goal), float.PositiveInfinity, Time);
                continue;
            }

            scout.IsStopped = Distance(Place, scout.Transform.Position) > Sight;
            // The scout stops before things; the last steps lead straight at them.
            var way = (isThere ? goal : scout.Transform.Position) - Place;
            Steer(new Vector2(way.X, way.Z));
            Tick();
        }
        LetGo();
    }

    /// <summary>Lets the tide stones carry him if that spares him a long way.</summary>
    private void TakeTide(Vector3 goal, Func<bool>? isOver)
    {
        if (!IsHeroThere || Teleport.FindShortcut(Place, goal) is not { } stone)
            return;
        WalkTo(stone.Transform.Position, isOver: isOver);
        if (isOver?.Invoke() != true)
            Stand(() => Distance(Place, stone.Transform.Position) > 5, 4);
    }

    /// <summary>Goes around the slabs of a cave that fall: beside each of them lies one that holds.</summary>
    private void CrossSlabs(Vector3 goal, Func<bool>? isOver)
    {
        const float Stride = 3.5f;                          // metres from one slab that holds to the next
        if (!IsHeroThere)
            return;
        var start = Place.Z;
        bool IsOnTheWay(Vector3 slab) => slab.Z > Math.Min(start, goal.Z) && slab.Z < Math.Max(start, goal.Z);
        foreach (var slab in World.FindAll<DungeonFallingFloor>().Select(slab => slab.Transform.Position).Where(IsOnTheWay).OrderBy(slab => Math.Abs(slab.Z - start)).ToList())
        {
            var hold = slab with { X = -slab.X };
            WalkTo(hold, Stride, isOver);
            // Exactly ahead: a scout would lead him over the corner of a slab that has fallen.
            for (; IsHeroThere && Distance(Place, hold) > 0.3f && isOver?.Invoke() != true && !Attend(); Tick())
                Steer(new Vector2(hold.X - Place.X, hold.Z - Place.Z));
        }
    }

    /// <summary>Takes a step back from a place: its screen opens to a hero who comes, not to one who has stayed since the last time.</summary>
    private void StepBackFrom(Vector3 place)
    {
        if (Distance(Place, place) >= 2.5f)
            return;
        // To the side where there is room, best towards the camera.
        Vector3[] ways = [-Vector3.UnitZ, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ];
        var way = Array.Find(ways, way => World.Navigation.TrySample(place + 3 * way, 0.4f, Hero.Agent.Areas, out _));
        WalkTo(place + 3 * (way == default ? ways[0] : way), near: 0.6f);
    }

    private static float Distance(Vector3 from, Vector3 to) => Vector2.Distance(new Vector2(from.X, from.Z), new Vector2(to.X, to.Z));

    /// <summary>Sends an invisible scout ahead, since a person sees the way around things at a glance.</summary>
    private NavAgent SendScout(Vector3 goal)
    {
        if (!_scout.IsAlive())
            _scout = World.CreateObject("Scout").AddComponent<NavAgent>(agent => (agent.Radius, agent.Acceleration, agent.Priority) = (0.05f, 100, 99));
        (_scout.Speed, _scout.Areas) = (Hero.Agent.Speed * 1.3f, Hero.Agent.Areas);
        _scout.Warp(Place);
        _scout.SetDestination(goal);
        return _scout;
    }

    private void Steer(Vector2 way)
    {
        if (!_isPulling)
            World.Input.PressPointer(Finger, StickPlace);
        _isPulling = true;
        World.Input.MovePointer(Finger, StickPlace + Vector2.Normalize(way) * Pull);
    }

    private void LetGo()
    {
        if (!_isPulling)
            return;
        _isPulling = false;
        World.Input.ReleasePointer(Finger, StickPlace);
        Tick();
    }
}
