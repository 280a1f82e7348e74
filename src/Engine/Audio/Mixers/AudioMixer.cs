namespace Tidemark.Engine;

/// <summary>Groups of voices whose levels the game can change. The present levels are in <see cref="MixerLevels"/>.</summary>
[ContentFile(ContentKind.Mixer)]
public sealed class AudioMixer : IContentAsset
{
    [Authored] private Dictionary<string, GroupRecipe> _groups = [];
    [Authored] private Dictionary<string, Snapshot> _snapshots = [];

    private readonly List<MixerGroup> _list = [];

    public string Name { get; private set; } = "";

    /// <summary>Each group comes before the groups inside it.</summary>
    public IReadOnlyList<MixerGroup> Groups => _list;

    /// <summary>The snapshot with which the game begins.</summary>
    internal Snapshot? Start => _snapshots.Values.FirstOrDefault();

    private MixerLevels Levels => World.Current.Audio.LevelsOf(this);

    /// <summary>The group with this path, such as <c>Master/SFX</c>.</summary>
    public MixerGroup? Find(string path) => _list.Find(group => group.Path == path);

    public Snapshot? FindSnapshot(string name) => _snapshots.GetValueOrDefault(name);

    /// <summary>Sets the level of the group that has this parameter; false when none has it.</summary>
    public bool SetFloat(string parameter, float decibels) => Levels.Set(parameter, decibels);

    public bool GetFloat(string parameter, out float decibels) => Levels.TryGet(parameter, out decibels);

    public void Blend(Snapshot to, float seconds) => Levels.Blend(to, seconds);

    internal GroupRecipe RecipeOf(MixerGroup group) => _groups[group.Path];

    void IContentAsset.OnLoaded(string name)
    {
        Name = name;
        foreach (var path in _groups.Keys)
        {
            var slash = path.LastIndexOf('/');
            _list.Add(new MixerGroup(this, path, slash < 0 ? null : Known(path[..slash], path), _list.Count));
        }
        foreach (var (path, recipe) in _groups)
        {
            foreach (var ducked in recipe.Ducks)
                Known(ducked, path);
        }
        foreach (var (snapshot, levels) in _snapshots)
        {
            foreach (var path in levels.Levels.Keys)
                Known(path, snapshot);
        }
    }

    private MixerGroup Known(string path, string user) =>
        Find(path) ?? throw new FormatException($"'{user}' needs the group '{path}', which is not there or comes later.{Suggestion.For(path, _groups.Keys)}");
}
