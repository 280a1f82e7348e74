using System.Numerics;

namespace Tidemark.Game;

/// <summary>An arrow that points to the nearest enemy while he is out of the picture.</summary>
public sealed class UIAlertIcon : Component, INeedsBox
{
    private const float Speed = 5;                      // the higher, the faster the arrow moves
    private const float Pace = 3;                       // the arrow fades this many times as fast as other signs, as it warns of an enemy
    private const float Retreat = 0.1f;                 // an arrow that would cover the HUD moves towards the middle of the frame, by this share of the way at a time
    private const float Rim = 0.03f;                    // share of the picture; the arrow stays until the enemy is this far inside the picture, or it would flicker
    private static readonly Vector3 AboveHead = new(0, 3, 0);
    private static readonly Vector3 Breast = new(0, 1, 0);

    [Authored] private Box _rect = null!;               // the frame at whose edge the arrow moves
    [Authored] private Transform _arrow = null!;
    [Authored] private Box? _tip;                       // the tip of the arrow, which sticks out of the sign
    [Authored] private Group _arrowCanvasGroup = null!;

    private Box Box => field ??= GetComponent<Box>()!;
    private Canvas Canvas => field ??= GetComponentInParent<Canvas>(includeInactive: true)!;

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
        var isNeeded = !IsSeen(camera, enemy.Transform.Position + Breast) && !LiesOn(Transform.LocalPosition, static room => Airspace.Current.HasHeadline(room));
        _arrowCanvasGroup.Alpha = Fading.Next(_arrowCanvasGroup.Alpha, isNeeded, Pace);

        var half = Box.Rect.Size / 2;
        var target = new Vector3(
            Math.Clamp(place.X, frame.Min.X, frame.Max.X) - half.X * (place.X < 0 ? -1 : 1),
            Math.Clamp(place.Y, frame.Min.Y, frame.Max.Y) - half.Y * (place.Y < 0 ? -1 : 1),
            0);
        for (var retreat = 0f; retreat < 1 && LiesOn(target, static room => HudPatch.AnyCovers(room)); retreat += Retreat)
            target = Vector3.Lerp(target, new Vector3(frame.Center, 0), Retreat);
        Transform.LocalPosition = Vector3.Lerp(Transform.LocalPosition, target, Math.Clamp(World.Clock.DeltaTime * Speed, 0, 1));
    }

    private bool IsSeen(Camera camera, Vector3 enemy)
    {
        var seen = camera.WorldToScreen(enemy);
        var (size, rim) = (World.Platform.Window.Size, _arrowCanvasGroup.Alpha > 0 ? Rim : 0);
        return seen.Z > 0 && new Rect(rim * size, (1 - rim) * size).Contains(new Vector2(seen.X, seen.Y));
    }

    private bool LiesOn(Vector3 place, Predicate<Rect> isCovered) =>
        isCovered(RoomOf(Box, place)) || _tip is not null && isCovered(RoomOf(_tip, place + Transform.InverseTransformPoint(_tip.Transform.Position)));

    private Rect RoomOf(Box part, Vector3 place)
    {
        var half = new Vector3(part.Rect.Size / 2, 0);
        return new Rect(Seen(place - half), Seen(place + half));
    }

    private Vector2 Seen(Vector3 place) => Canvas.GetScreenPoint(Transform.Parent!.TransformPoint(place));
}
