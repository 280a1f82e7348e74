namespace Tidemark.Engine;

/// <summary>The clips of a figure and the states that play them.</summary>
[ContentFile("animation")]
public sealed class FigureAnimation : IContentAsset
{
    private readonly Lock _lock = new();
    private readonly Dictionary<(Clip, MeshJoint[]), ClipFrames> _frames = [];
    private StateMachine? _machine;
    private Clip[]? _list;

    [field: Authored] public Dictionary<string, Clip> Clips { get; private set; } = [];

    /// <summary>The layers by name, each with its joints. A layer has a state of its own, so that the arms can strike while the legs walk.</summary>
    [field: Authored] public Dictionary<string, List<string>> Layers { get; private set; } = [];

    /// <summary>The first values of the parameters, where they are not 0.</summary>
    [field: Authored] public Dictionary<string, float> Parameters { get; private set; } = [];

    /// <summary>The states by name; the figure starts in the first one.</summary>
    [field: Authored] public Dictionary<string, StateRecipe> States { get; private set; } = [];

    /// <summary>States that can follow any state, each with its condition.</summary>
    [field: Authored] public Dictionary<string, Condition> Any { get; private set; } = [];

    internal IReadOnlyList<Clip> ClipList => _list ??= [.. Clips.Values];

    internal StateMachine Machine => _machine ??= new StateMachine(this);

    void IContentAsset.OnLoaded(string name)
    {
        foreach (var (clipName, clip) in Clips)
        {
            clip.Name = clipName;
            if (clip.Length <= 0)
                throw new FormatException($"The clip '{clipName}' needs a length above 0.");
        }
        _machine = new StateMachine(this);
    }

    /// <summary>The poses of a clip for the joints of a mesh. They are worked out once.</summary>
    internal ClipFrames Frames(Clip clip, MeshJoint[] joints)
    {
        lock (_lock)
        {
            if (!_frames.TryGetValue((clip, joints), out var frames))
                _frames.Add((clip, joints), frames = new ClipFrames(clip, joints));
            return frames;
        }
    }
}
