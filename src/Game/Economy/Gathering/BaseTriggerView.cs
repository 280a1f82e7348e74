namespace Tidemark.Game;

/// <summary>The area in which the hero catches fish or animals. If it has a renderer, it lights up while there is something to catch.</summary>
public abstract class BaseTriggerView<T> : BehaviourTrigger<T> where T : class
{
    [Authored] private Renderer? _renderer;
    [Authored] private Color _color = Color.White;

    private float _timer;                           // how brightly the area is lit, from 0 to 1
    private float _shown = -1;

    public virtual bool Active { get; set; } = true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    protected override void OnUpdate()
    {
        _timer = Math.Clamp(_timer + (Targets.Count > 0 ? World.Clock.DeltaTime : -World.Clock.DeltaTime), 0, 1);
        if (_timer != _shown)
            Show();
    }

    protected override bool IsValid(T target) => Active && (Targets.Count == 0 || Targets.Contains(target));

    private void Show()
    {
        _shown = _timer;
        if (_renderer is { Materials.Count: > 0 })
            _renderer.OwnMaterial(0).Color = Color.Lerp(_color with { A = 0 }, _color, _timer);
    }
}
