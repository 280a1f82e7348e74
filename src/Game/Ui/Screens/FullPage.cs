namespace Tidemark.Game;

/// <summary>A page that covers the whole window, so that the game behind it need not be drawn.</summary>
public sealed class FullPage : Component
{
    private Group _group = null!;
    private bool _isCovering;

    protected override void OnCreated() => _group = GetComponent<Group>()!;

    protected override void OnUpdate()
    {
        var covers = _group.Alpha >= 1;
        // Repeated in every tick, as another page may have uncovered the level by closing.
        if (covers || _isCovering)
            GameSession.Instance?.OptimizeRenderingForFullscreenPopup(covers);
        _isCovering = covers;
    }

    protected override void OnDisabled()
    {
        if (_isCovering)
            GameSession.Instance?.OptimizeRenderingForFullscreenPopup(false);
        _isCovering = false;
    }
}
