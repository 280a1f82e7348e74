using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows the actions of a figure step by step in one picture.</summary>
public sealed class ActionStrip : Component
{
    [Authored] private CharacterAnimator _figure = null!;       // copied for each step
    [Authored] private List<CharacterAction> _actions = [];
    [Authored] private int _steps = 10;
    [Authored] private float _seconds = 0.06f;                  // between two steps
    [Authored] private float _walk;                             // how fast the figure walks meanwhile
    [Authored] private Vector2 _distance = new(1.6f, 3.2f);     // metres, from step to step and from line to line
    [Authored] private float _turn = 90;                        // degrees

    protected override void OnStarted()
    {
        for (var line = 0; line < _actions.Count; line++)
        {
            for (var step = 0; step < _steps; step++)
                Pose(_actions[line], step, new Vector3(step * _distance.X, 0, -line * _distance.Y));
        }
    }

    private void Pose(CharacterAction action, int step, Vector3 place)
    {
        var figure = World.Instantiate(_figure, Transform);
        figure.Transform.LocalPosition = place;
        figure.Transform.LocalRotation = Vectors.Turn(0, _turn, 0);
        figure.SceneObject.SetActive(true);
        figure.GetComponent<CharacterToolController>()?.SelectTool(action);
        figure.DoCharacterAction(action);
        var animator = figure.GetAnimator;
        // Tick by tick, as in the game: transitions and events depend on it.
        for (var left = (int)MathF.Round(step * _seconds / Clock.Step) + 1; left > 0; left--)
        {
            animator.SetFloat("Direct", _walk);
            animator.Advance(Clock.Step);
        }
        animator.Speed = 0;
        figure.Enabled = false;
    }
}
