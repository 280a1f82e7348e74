namespace Tidemark.Game;

/// <summary>Switches components on when the renderer on the same object comes into sight, and off when it is out of sight again.</summary>
public sealed class VisibilityTrigger : Component
{
    [Authored(IsMain = true)] private List<Component> _targets = [];

    private Renderer? _renderer;

    public bool Visible { get; private set; }

    protected override void OnCreated()
    {
        _renderer = GetComponent<Renderer>();
        if (_renderer is not null)
            _renderer.VisibilityChanged += OnVisibilityChanged;
    }

    protected override void OnDestroyed()
    {
        if (_renderer is not null)
            _renderer.VisibilityChanged -= OnVisibilityChanged;
    }

    private void OnVisibilityChanged(bool isVisible)
    {
        Visible = isVisible;
        foreach (var target in _targets)
            target.Enabled = isVisible;
    }
}
