using System.Numerics;

namespace Tidemark.Game;

/// <summary>A hand that slides from one point to another, again and again. If the points move later, the hand does not follow them.</summary>
public sealed class SlideTutorial : Tutorial<SlideTutorial.Params>
{
    private const float FadeTime = 0.2f;                    // seconds

    [Authored] private Image _handImage = null!;
    [Authored] private float _handMovementSpeed = 600;      // units a second
    [Authored] private float _pauseIntervalBeforeRepeat = 2;

    protected override void ShowImpl()
    {
        SceneObject.SetActive(true);
        _handImage.SceneObject.SetActive(true);
        _handImage.Color = Color.White.WithAlpha(0);
        var (from, to) = (new Vector3(CurrentParams!.GetFromPoint(), 0), new Vector3(CurrentParams.GetToPoint(), 0));
        var hand = _handImage.Transform;
        World.Tweens.Sequence()
            .AppendCallback(() => hand.LocalPosition = from)
            .Append(_handImage.FadeTo(1, FadeTime))
            .Append(hand.LocalMoveTo(to, Vector3.Distance(from, to) / _handMovementSpeed).SetEase(Ease.OutQuad))
            .Append(_handImage.FadeTo(0, FadeTime))
            .AppendInterval(_pauseIntervalBeforeRepeat)
            .SetLoops(-1).SetUnscaled().SetId(this);
    }

    public abstract class Params : Tutorial<Params>.BaseParams
    {
        /// <summary>Where the hand starts, on <see cref="TutorialController.Surface"/>.</summary>
        public abstract Vector2 GetFromPoint();

        public abstract Vector2 GetToPoint();
    }

    /// <summary>Slides along a thing of the level.</summary>
    public sealed class BindToObject : Params
    {
        private Vector2 _lastKnownFrom;
        private Vector2 _lastKnownTo;

        public Transform? Target { get; init; }
        public Vector3 FromOffset { get; init; }
        public Vector3 ToOffset { get; init; }

        public override Vector2 GetFromPoint() => Target.IsAlive() ? _lastKnownFrom = TutorialController.GameCameraToSurfacePoint(Target.Position + FromOffset) : _lastKnownFrom;
        public override Vector2 GetToPoint() => Target.IsAlive() ? _lastKnownTo = TutorialController.GameCameraToSurfacePoint(Target.Position + ToOffset) : _lastKnownTo;
    }

    /// <summary>Slides from one thing of the level to another.</summary>
    public sealed class BindToObjectsPair : Params
    {
        private Vector2 _lastKnownFrom;
        private Vector2 _lastKnownTo;

        public Transform? Source { get; init; }
        public Transform? Destination { get; init; }
        public Vector3 SourceOffset { get; init; }
        public Vector3 DestinationOffset { get; init; }

        public override Vector2 GetFromPoint() => Source.IsAlive() ? _lastKnownFrom = TutorialController.GameCameraToSurfacePoint(Source.Position + SourceOffset) : _lastKnownFrom;
        public override Vector2 GetToPoint() => Destination.IsAlive() ? _lastKnownTo = TutorialController.GameCameraToSurfacePoint(Destination.Position + DestinationOffset) : _lastKnownTo;
    }

    public sealed class BindToWorldPosition : Params
    {
        public Vector3 From { get; init; }
        public Vector3 To { get; init; }

        public override Vector2 GetFromPoint() => TutorialController.GameCameraToSurfacePoint(From);
        public override Vector2 GetToPoint() => TutorialController.GameCameraToSurfacePoint(To);
    }
}
