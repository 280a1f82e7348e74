namespace Tidemark.Game;

/// <summary>The stone to which the others of a level lead. It leads back to the one from which the hero came last. If more than two are awake, the player chooses instead.</summary>
public sealed class TeleportTarget : Singleton<TeleportTarget>
{
    [Authored] private SceneObject _view = null!;               // off until the first stone is awake
    [Authored] private Vfx? _idleVfx;
    [Authored] private Teleport _teleport = null!;

    public Teleport Teleport => _teleport;

    /// <summary>The stone that has sent the player here last.</summary>
    public Teleport? LastSource { get; private set; }

    public void Show() => _view.SetActive(true);

    public void Activate(Teleport source)
    {
        LastSource = source;
        _idleVfx?.Play();
    }
}
