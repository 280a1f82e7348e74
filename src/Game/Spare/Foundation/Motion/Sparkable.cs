namespace Tidemark.Game;

/// <summary>Lets a gleam run over something, from one side to the other.</summary>
public sealed class Sparkable : Component
{
    [Authored] private float _from;
    [Authored] private float _to;
    [Authored] private float _duration = 1;
    [Authored] private Ease _ease = Ease.InOutCubic;

    private float Place { get => Transform.LocalPosition.X; set => Transform.LocalPosition = Transform.LocalPosition with { X = value }; }

    /// <summary>Runs the gleam to its end, where it stays.</summary>
    public void Sparkle(Action? completed = null)
    {
        var gleam = World.Tweens.To(() => Place, value => Place = value, _to, _duration).SetEase(_ease).SetTarget(this);
        if (completed is not null)
            gleam.OnCompleted(completed);
    }

    /// <summary>Makes the present place of the gleam its start.</summary>
    public void SaveFromPosition() => _from = Place;

    /// <summary>Makes the present place of the gleam its end.</summary>
    public void SaveToPosition() => _to = Place;

    /// <summary>Runs the gleam from its start again, for developers.</summary>
    public void SimulatePlay()
    {
        OnCreated();
        Sparkle();
    }

    protected override void OnCreated() => Place = _from;
}
