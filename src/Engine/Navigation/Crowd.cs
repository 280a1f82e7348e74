using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Moves all agents together, so that they keep out of each other's way.</summary>
internal sealed class Crowd
{
    /// <summary>Seconds that walkers look ahead.</summary>
    private const float Foresight = 1.2f;
    private const float Sight = 5;
    private const float Elbow = 0.1f;

    /// <summary>Metres that two overlapping agents are moved apart in one step, at most.</summary>
    private const float MostPush = 0.06f;

    /// <summary>How easily a standing agent is pushed aside. A walking agent has up to 1.</summary>
    private const float StandingShare = 0.05f;

    private readonly List<NavAgent> _agents = [];

    public void Add(NavAgent agent) => _agents.Add(agent);
    public void Remove(NavAgent agent) => _agents.Remove(agent);

    public void SearchAnew()
    {
        foreach (var agent in _agents)
            agent.ForgetGrid();
    }

    public void Step(NavGrid grid)
    {
        foreach (var agent in _agents)
            agent.BeginStep(grid);
        foreach (var agent in _agents)
        {
            if (agent is { IsWalking: true, IsPresent: true })
                agent.Wanted = Avoid(agent);
        }
        foreach (var agent in _agents)
        {
            if (agent.IsWalking)
                agent.Walk(grid);
        }
        KeepApart(grid);
        foreach (var agent in _agents)
            agent.EndStep();
    }

    private static Vector3 Flat(Vector3 way) => way with { Y = 0 };

    /// <summary>The velocity that the agent wants, bent around others in its way.</summary>
    private Vector3 Avoid(NavAgent agent)
    {
        var (wanted, bend) = (agent.Wanted, Vector3.Zero);
        foreach (var other in _agents)
        {
            if (other == agent || !other.IsPresent)
                continue;
            var way = Flat(other.Place - agent.Place);
            if (way.LengthSquared() > Sight * Sight)
                continue;
            // An agent that touches another one does not walk on into it, unless it may push the other aside.
            var (apart, room) = (way.Length(), agent.Radius + other.Radius + Elbow);
            if (apart < room - Elbow / 2 && apart > 0 && Vector3.Dot(wanted, way) is var into and > 0 && !(other.Yields && agent.Priority < other.Priority))
                wanted -= way * (into / (apart * apart));
            var closing = wanted - Flat(other.Velocity);
            if (closing.LengthSquared() < 0.01f)
                continue;
            var time = Vector3.Dot(way, closing) / closing.LengthSquared();
            if (time is <= 0 or > Foresight)
                continue;
            // On which side of the other the agent would pass, and how closely.
            var pass = closing * time - way;
            var gap = pass.Length();
            if (gap >= room)
                continue;
            // Two agents that meet head on both keep to the right.
            var side = gap > 0.05f ? pass / gap : Vectors.Direction(new Vector3(wanted.Z, 0, -wanted.X));
            var share = !other.IsWalking ? 1 : agent.Priority < other.Priority ? 0.3f : agent.Priority > other.Priority ? 1 : 0.6f;
            bend += side * (share * (1 - time / Foresight) * (room - gap) / room);
        }
        if (bend == Vector3.Zero)
            return wanted;
        var speed = wanted.Length();
        return Vectors.Direction(wanted + bend * speed * 2) * speed;
    }

    private void KeepApart(NavGrid grid)
    {
        for (var i = 0; i < _agents.Count; i++)
        {
            var first = _agents[i];
            for (var j = i + 1; j < _agents.Count && first.IsPresent; j++)
            {
                var second = _agents[j];
                var way = Flat(second.Place - first.Place);
                var room = first.Radius + second.Radius;
                if (second.IsPresent && way.LengthSquared() < room * room)
                    Part(first, second, way, room, grid);
            }
        }
    }

    private static void Part(NavAgent first, NavAgent second, Vector3 way, float room, NavGrid grid)
    {
        var (firstShare, secondShare) = (ShareOf(first, second), ShareOf(second, first));
        if (firstShare + secondShare == 0)
            return;
        var apart = way.Length();
        // Two agents at the very same place are parted to the east and west.
        var direction = apart > 1e-3f ? way / apart : Vector3.UnitX;
        var push = direction * MathF.Min(room - apart, MostPush) / (firstShare + secondShare);
        if (firstShare > 0)
            first.Place = grid.Slide(first.Place, -push * firstShare, first.Walker);
        if (secondShare > 0)
            second.Place = grid.Slide(second.Place, push * secondShare, second.Walker);
    }

    private static float ShareOf(NavAgent agent, NavAgent other) =>
        !agent.Yields ? 0 : !agent.IsWalking ? StandingShare : agent.Priority < other.Priority ? 0.3f : 1;
}
