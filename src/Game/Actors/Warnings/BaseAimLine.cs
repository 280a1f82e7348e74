using System.Numerics;

namespace Tidemark.Game;

/// <summary>A line on the ground that shows where an attack will hit. It fills up until the attack comes.</summary>
public sealed class BaseAimLine : Component
{
    private const float Reach = 1.5f;               // the line is this many times as long as the way to its goal, since a shot flies on
    private const float LeastLength = 3.5f;         // metres; a shorter line would be hidden by two fighters who stand close together

    [Authored] private Renderer _foreground = null!;
    [Authored] private Renderer _background = null!;
    [Authored] private float _length = 5;           // metres

    private float _fill;

    /// <summary>Whether the settings allow the line.</summary>
    public bool IsAvailable { get; private set; } = true;

    public void Enable(bool value)
    {
        _foreground.Enabled = _background.Enabled = value && IsAvailable;
        UpdateFill(0);
    }

    /// <param name="fill">From 0 to 1.</param>
    public void UpdateFill(float fill)
    {
        _fill = fill;
        Show();
    }

    /// <summary>Points the line at a place, and lets it reach beyond that place.</summary>
    public void AimAt(Vector3 point)
    {
        if (Vectors.TryLook((point - Transform.Position) with { Y = 0 }, Vector3.UnitY, out var way))
            Transform.Rotation = way;
        UpdateAim(point);
    }

    /// <summary>Lets the line reach beyond a point, without turning it.</summary>
    public void UpdateAim(Vector3 point)
    {
        _length = MathF.Max(Reach * Vector3.Distance(Transform.Position, point), LeastLength);
        Show();
    }

    protected override void OnEnabled()
    {
        IsAvailable = GameSettings.Instance.EnemyVoidZones;
        Enable(false);
    }

    private void Show()
    {
        if (!IsAvailable)
            return;
        // Both models are one metre long.
        _background.Transform.LocalScale = new Vector3(1, 1, _length);
        _foreground.Transform.LocalScale = new Vector3(1, 1, _length * _fill);
    }
}
