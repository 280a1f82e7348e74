using System.Numerics;

namespace Tidemark.Game;

/// <summary>Something that stands on new land, while the land rises.</summary>
internal sealed class RisingThing
{
    private const float MaxPopHeight = 2.4f;        // metres
    private const float PopDelay = 0.3f;            // seconds
    private const float PopTime = 0.4f;             // seconds
    private const float Unseen = 0.001f;

    private readonly List<Renderer> _renderers;
    private readonly Lift _lift = new();
    private readonly Vector3 _foot;
    private readonly bool _isHigh;
    private float _passedAt = -1;
    private bool _hasPopped;

    public RisingThing(Transform root)
    {
        _foot = root.Position;
        // Hidden parts are lifted as well: offers and carts may appear while the land still rises.
        _renderers = root.SceneObject.GetComponentsInChildren<Renderer>(includeInactive: true);
        _renderers.RemoveAll(static renderer => renderer is ParticleSystem or Land);
        foreach (var renderer in _renderers)
        {
            _isHigh |= renderer.IsActiveAndEnabled && renderer.Bounds.Max.Y - _foot.Y > MaxPopHeight;
            renderer.Lift = _lift;
        }
    }

    public bool IsEmpty => _renderers.Count == 0;

    /// <param name="shore">How far the new land has grown by now, in metres from the pad where it was paid.</param>
    /// <param name="time">Seconds since the land began to rise.</param>
    /// <returns>Whether the thing begins to pop up in this tick.</returns>
    public bool Move(in GroundWave wave, float shore, float time, long tick)
    {
        if (_isHigh)
        {
            _lift.Set(_foot, 1, GroundWave.Depth * (wave.Risen(_foot.X, _foot.Z) - 1), tick);
            return false;
        }
        if (_passedAt < 0 && Vector2.Distance(wave.Start, new Vector2(_foot.X, _foot.Z)) < shore)
            _passedAt = time;
        var share = _passedAt < 0 ? 0 : Math.Clamp((time - _passedAt - PopDelay) / PopTime, 0, 1);
        _lift.Set(_foot, MathF.Max(Ease.OutBack.At(share), Unseen), 0, tick);
        var pops = !_hasPopped && share > 0;
        _hasPopped |= pops;
        return pops;
    }

    public void Settle()
    {
        foreach (var renderer in _renderers)
        {
            if (renderer.IsAlive())
                renderer.Lift = null;
        }
    }
}
