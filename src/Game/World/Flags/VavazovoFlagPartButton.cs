namespace Tidemark.Game;

/// <summary>The tab of one part of the flag.</summary>
public sealed class VavazovoFlagPartButton : Component
{
    [Authored] private VavazovoFlagPartType _type;
    [Authored] private LoomButton? _button;                 // if null, found on this object
    [Authored] private SceneObject _chosen = null!;         // seen while the player changes this part

    public event Action<VavazovoFlagPartType>? TabWasPressed;

    public VavazovoFlagPartType TypeFlags => _type;
    public LoomButton Button => _button ??= GetComponent<LoomButton>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no button.");

    public void ActiveState(bool active) => _chosen.SetActive(active);

    protected override void OnCreated() => Button.OnClick += () => TabWasPressed?.Invoke(_type);
}
