namespace Tidemark.Engine;

/// <summary>Gives its level light, air and water. Of several looks the one that was switched on last counts.</summary>
public sealed class Look : Component
{
    [Authored(IsMain = true)] private LevelLook _look = null!;
    [Authored] private float _time;

    public LevelLook Level { get => _look; set => _look = value; }

    /// <summary>Seconds in which the look comes and goes.</summary>
    public float Time { get => _time; set => _time = value; }

    protected internal override void OnEnabled() => World.Graphics.Add(this);
    protected internal override void OnDisabled() => World.Graphics.Remove(this);
}
