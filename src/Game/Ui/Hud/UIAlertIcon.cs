using System.Numerics;

namespace Tidemark.Game;

/// <summary>Follows the nearest enemy over the screen. At the edge of its frame an arrow points to where he is.</summary>
public sealed class UIAlertIcon : Component, INeedsBox
{
    private const float Speed = 5;                      // parts of the way a second
    private static readonly Vector3 AboveHead = new(0, 3, 0);

    [Authored] private Box _rect = null!;               // the frame
    [Authored] private Transform _arrow = null!;
    [Authored] private Group _arrowCanvasGroup = null!;

    private Box Box => field ??= GetComponent<Box>()!;

    protected override void OnLateUpdate()
    {
        if (Location.Instance?.PlayerCharacter is not { } hero || World.Find<IGameplayCamera>()?.Camera is not { } camera
            || Helpers.GetNearest(hero.Transform, Enemy.ActiveEnemies) is not { } enemy)
        {
            return;
        }
        if (!Helpers.WorldToScreenPoint(enemy.Transform.Position + AboveHead, _rect, out var place))
            return;
        var way = camera.WorldToScreen(enemy.Transform.Position + AboveHead) - camera.WorldToScreen(hero.Transform.Position + AboveHead);
        if (way.X != 0 || way.Y != 0)
            _arrow.LocalRotation = Vectors.Turn(0, 0, float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)));
        var frame = _rect.Rect;
        _arrowCanvasGroup.Alpha = frame.Contains(place) ? 0 : 1;

        var half = Box.Rect.Size / 2;
        var target = new Vector3(
            Math.Clamp(place.X, frame.Min.X, frame.Max.X) - half.X * (place.X < 0 ? -1 : 1),
            Math.Clamp(place.Y, frame.Min.Y, frame.Max.Y) - half.Y * (place.Y < 0 ? -1 : 1),
            0);
        Transform.LocalPosition = Vector3.Lerp(Transform.LocalPosition, target, Math.Clamp(World.Clock.DeltaTime * Speed, 0, 1));
    }
}
