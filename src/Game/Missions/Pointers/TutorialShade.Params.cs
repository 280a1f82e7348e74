using System.Numerics;

namespace Tidemark.Game;

// The element of the screen that the shade leaves free.
public sealed partial class TutorialShade
{
    public abstract class Params
    {
        /// <summary>Seconds before an animated shade can be seen. The game is paused at once.</summary>
        public float Delay { get; init; }

        /// <summary>How far the soft edge of the hole reaches outwards; below 0 the shade takes its usual value.</summary>
        public float Margin { get; init; } = -1;

        /// <summary>How far the soft edge of the hole reaches inwards; below 0 the shade takes its usual value.</summary>
        public float Padding { get; init; } = -1;

        public bool Animate { get; init; } = true;
        public bool TrackingEnabled { get; init; } = true;
        public virtual bool IsTrackingEnabled => TrackingEnabled;

        /// <summary>Whether the element is there to be touched.</summary>
        public abstract bool HasTarget { get; }

        /// <summary>The rectangle of the element, in world coordinates.</summary>
        public abstract Rect GetTargetWorldRect();
    }

    /// <summary>An element of the screen.</summary>
    public sealed class BindToRectTransform : Params
    {
        private Rect _lastRect;

        public Box? Target { get; init; }
        public override bool HasTarget => Target is { IsDestroyed: false, SceneObject.IsActiveInHierarchy: true };

        public override Rect GetTargetWorldRect()
        {
            if (!Target.IsAlive())
                return _lastRect;
            var (min, max) = (Target.Transform.TransformPoint(new Vector3(Target.Rect.Min, 0)), Target.Transform.TransformPoint(new Vector3(Target.Rect.Max, 0)));
            return _lastRect = new Rect(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
        }
    }

    /// <summary>A point of the screen, with a hole of the given size around it.</summary>
    public sealed class BindToTransform : Params
    {
        private Rect _lastRect;

        public Transform? Target { get; init; }
        public Vector2 Size { get; init; }
        public override bool HasTarget => Target is { IsDestroyed: false, SceneObject.IsActiveInHierarchy: true };

        public override Rect GetTargetWorldRect()
        {
            if (!Target.IsAlive())
                return _lastRect;
            var center = new Vector2(Target.Position.X, Target.Position.Y);
            return _lastRect = new Rect(center - Size / 2, center + Size / 2);
        }
    }
}
