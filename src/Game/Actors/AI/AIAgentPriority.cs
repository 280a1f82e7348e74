namespace Tidemark.Game;

/// <summary>Varies the priorities of characters. When two of them meet, the one with the higher number makes more room, so they do not block each other.</summary>
public sealed class AIAgentPriority : Component
{
    [Authored] private NavAgent? _agent;                    // if null, found on this object
    [Authored(IsMain = true)] private int _priority = 50;

    private List<AIAgentPriority> Group
    {
        get
        {
            var groups = World.State<Groups>().ByPriority;
            return groups.TryGetValue(_priority, out var group) ? group : groups[_priority] = [];
        }
    }

    protected override void OnEnabled()
    {
        Group.Add(this);
        _agent ??= GetComponent<NavAgent>();
        _agent?.Priority = _priority + Group.Count;
    }

    protected override void OnDisabled() => Group.Remove(this);

    private sealed class Groups
    {
        public Dictionary<int, List<AIAgentPriority>> ByPriority { get; } = [];
    }
}
