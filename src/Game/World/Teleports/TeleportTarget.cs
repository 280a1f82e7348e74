namespace Tidemark.Game;

/// <summary>The stone that appears when the hero has paid for another one, so that there is a way between the two.</summary>
public sealed class TeleportTarget : Singleton<TeleportTarget>
{
    [Authored] private SceneObject _view = null!;
    [Authored] private Vfx? _idleVfx;
    [Authored] private Teleport _teleport = null!;

    public Teleport Teleport => _teleport;

    /// <summary>The stone from which the hero came here last. Once three stones are awake, this no longer changes.</summary>
    public Teleport? LastSource { get; private set; }

    public void Show() => _view.SetActive(true);

    public void Activate(Teleport source)
    {
        LastSource = source;
        _idleVfx?.Play();
    }
}
