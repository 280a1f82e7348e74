using System.Numerics;

namespace Tidemark.Game;

// Shows a new player how to move, until he does.
public sealed partial class Joystick
{
    /// <summary>The preference that tells whether the hero has reached his island.</summary>
    public const string islandGo = "islandGo";

    private const float SwingSpeed = 3;         // radians a second

    [Authored] private SceneObject? _lesson;    // says in words how to walk, to a player who never has; a stray click does not end it

    private IEnumerator<Wait> HintRoutine()
    {
        yield return Location.WaitForSpawnPlayer;
        if (Location.Instance is { HideTutorial: true })
        {
            _moved = true;
            Moved?.Invoke();
            yield break;
        }
        // A player who has come through the prologue can walk.
        var isNew = !GameSaveData.Current.IntroWasPassed && GameSaveData.Current.CurrentLocation == GameSettings.Instance.FirstScene;
        // A player who has walked here with keys has no use for a stick.
        var isShown = isNew || !FocusFrame.AreKeysInUse;
        var place = _stick.Transform.LocalPosition;
        var wasHeld = false;
        for (var t = 0f; !_moved;)
        {
            // The tide between two levels lay over the stick. A player who has pulled it all the while walks on.
            if (!_isHeld)
                TakeOver();
            // A click alone does not move the hero, so the stick goes on showing how.
            if (wasHeld && !_isHeld)
            {
                isShown = true;
                _stick.Transform.LocalPosition = place;
            }
            wasHeld = _isHeld;
            // The hint waits while the camera shows something else, or while a story is about to begin.
            var hasTime = Eye.IsFree(Attention.Camera) && UIScreenLayout.FindScreen<StartReverieScreen>() is null;
            if (!_isHeld)
                ShowStick(isShown && hasTime);
            // Not while a screen is open: a story has its own words on what to do.
            _lesson?.SetActive(isNew && hasTime && Eye.IsFree(Attention.Screen));
            t += World.Clock.DeltaTime * SwingSpeed;
            _stickHandle.Position = _isHeld ? Vector2.Zero : new Vector2(Math.Clamp(MathF.Sin(t), 0, 1) * _maxStickTilt / MathF.Sqrt(2));
            yield return Wait.Frame;
        }
        // Only a finger needs the stick on the screen; keys may be held, or let go since.
        if (!_isHeld || _keys is { IsRunning: true })
            ShowStick(false);
    }
}
