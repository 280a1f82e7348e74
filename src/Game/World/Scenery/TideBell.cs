namespace Tidemark.Game;

/// <summary>A bell that rings shortly before the tide floods a field.</summary>
public sealed class TideBell : Component
{
    /// <summary>Metres. The tide never rises this much in one tick. When a level begins, the water jumps to its place, and the bell must not ring then.</summary>
    private const float Leap = 0.05f;

    [Authored(IsMain = true)] private List<Transform> _waters = [];
    [Authored] private float _mark = -0.44f;        // metres; the height that rising water has three seconds before it floods the field

    private float[] _levels = [];
    private Animator? _animator;

    protected override void OnCreated()
    {
        _animator = GetComponent<Animator>();
        _levels = [.. _waters.Select(static water => water.Position.Y)];
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < _levels.Length; i++)
        {
            var (before, now) = (_levels[i], _waters[i].Position.Y);
            _levels[i] = now;
            if (before < _mark && now >= _mark && now - before < Leap && _waters[i].SceneObject.IsActiveInHierarchy)
                _animator?.SetTrigger("Ring");
        }
    }
}
