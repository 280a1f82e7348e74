using System.Numerics;

namespace Tidemark.Game;

// Shows the player how to move, until he does.
public sealed partial class Joystick
{
    /// <inheritdoc cref="GameHudManager.islandGo"/>
    public const string islandGo = GameHudManager.islandGo;

    private const float SwingSpeed = 3;         // radians a second
    private const float HelpPause = 6;          // seconds that the player has to stand still before the stick shows him how to walk; in a new game it does so at once

    [Authored] private SceneObject? _lesson;    // says in words how to walk

    private IEnumerator<Wait> HintRoutine()
    {
        yield return Location.WaitForSpawnPlayer;
        if (Location.Instance is { HideTutorial: true })
        {
            _moved = true;
            Moved?.Invoke();
            yield break;
        }
        var isLearning = !GameSaveData.Current.IntroWasPassed;
        var isNew = isLearning && GameSaveData.Current.CurrentLocation == GameSettings.Instance.FirstScene;
        var needsHelp = isLearning || !World.State<Walk>().HasBegun;
        // A player who uses keys has no use for a stick. Only the first level shows it to everybody.
        var isShown = isNew || needsHelp && !FocusFrame.AreKeysInUse;
        var pause = isLearning ? 0 : HelpPause;
        var place = _stick.Transform.LocalPosition;
        var wasHeld = false;
        for (var t = 0f; !_moved;)
        {
            // A player whose finger is still down from the last level walks on.
            if (!_isHeld)
                TakeOver();
            // A click alone does not move the hero, so the stick goes on showing how.
            if (wasHeld && !_isHeld)
            {
                isShown = needsHelp;
                _stick.Transform.LocalPosition = place;
            }
            wasHeld = _isHeld;
            // The hint waits while the player looks at something else.
            var hasTime = Eye.IsFree(Attention.Elsewhere);
            if (hasTime)
                pause -= World.Clock.DeltaTime;
            if (!_isHeld)
                ShowStick(isShown && hasTime && pause <= 0);
            _lesson?.SetActive(isNew && hasTime);
            t += World.Clock.DeltaTime * SwingSpeed;
            _stickHandle.Position = _isHeld ? Vector2.Zero : new Vector2(Math.Clamp(MathF.Sin(t), 0, 1) * _maxStickTilt / MathF.Sqrt(2));
            yield return Wait.Frame;
        }
        // A player who moves the hero with keys needs no stick.
        if (!_isHeld || _keys is { IsRunning: true })
            ShowStick(false);
    }

    private sealed class Walk
    {
        /// <summary>The player has walked since the program was started.</summary>
        public bool HasBegun { get; set; }
    }
}
