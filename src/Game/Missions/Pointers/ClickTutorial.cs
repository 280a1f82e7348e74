using System.Numerics;

namespace Tidemark.Game;

/// <summary>A hand that taps on a thing or a place.</summary>
public sealed class ClickTutorial : Tutorial<ClickTutorial.Params>
{
    /// <summary>The offset at which the hand leaves the label of a button readable.</summary>
    public static readonly Vector3 BelowMiddle = new(0, -40, 0);

    [Authored] private Image _image = null!;
    [Authored] private Sprite _handNormal = null!;
    [Authored] private Sprite _handPress = null!;
    [Authored] private Image? _rim;                         // an outline behind the hand
    [Authored] private Sprite? _rimNormal;
    [Authored] private Sprite? _rimPress;
    [Authored] private float _pressScale = 0.85f;
    [Authored] private float _pressTime = 0.1f;             // seconds
    [Authored] private float _pressHoldTime = 0.2f;         // seconds
    [Authored] private float _normalHoldTime = 1;           // seconds

    public override void HideImmediate()
    {
        if (CurrentParams?.Button is { } button && World.Ui.Focus.Goal == button)
            World.Ui.Focus.Goal = null;
        base.HideImmediate();
    }

    protected override void ShowImpl()
    {
        // With keys instead of the mouse, the player starts at the button at which the hand points.
        World.Ui.Focus.Goal = CurrentParams!.Button;
        ShowHand(isPressed: false);
        Transform.LocalScale = Vector3.One;
        SceneObject.SetActive(true);
        UpdatePosition();
        var taps = World.Tweens.Sequence();
        for (var i = 0; i < CurrentParams!.ClicksCount; i++)
        {
            taps.Append(Transform.ScaleTo(_pressScale, _pressTime))
                .AppendCallback(() => ShowHand(isPressed: true))
                .AppendInterval(_pressHoldTime)
                .AppendCallback(() => ShowHand(isPressed: false))
                .Append(Transform.ScaleTo(1, _pressTime));
        }
        taps.AppendInterval(_normalHoldTime).SetLoops(-1).SetUnscaled().SetId(this);
    }

    protected override void OnLateUpdate()
    {
        // The hand lies over all screens. If its target lies behind one, the hand is hidden.
        _image.Enabled = CurrentParams is { IsTargetSeen: true } && (UIScreenLayout.Screens is not [.., var front] || front == CurrentParams.Screen);
        // A button that shows its key needs no hand, which would cover the name of the key.
        if (World.Find<KeyCap>()?.Named is { } named && named == CurrentParams?.Button)
            _image.Enabled = false;
        _rim?.Enabled = _image.Enabled;
        if (CurrentParams is { IsTrackingEnabled: true })
            UpdatePosition();
    }

    private void ShowHand(bool isPressed)
    {
        _image.Sprite = isPressed ? _handPress : _handNormal;
        _rim?.Sprite = isPressed ? _rimPress : _rimNormal;
    }

    private void UpdatePosition() => GetComponent<Box>()!.Position = CurrentParams!.GetPosition();

    public abstract class Params : Tutorial<Params>.BaseParams
    {
        /// <summary>How many taps come before each rest.</summary>
        public int ClicksCount { get; init; } = 1;

        /// <summary>From the target to the tip of the hand: in metres for a thing of the level, in units for one of the screen.</summary>
        public Vector3 Offset { get; init; }

        public virtual bool IsTrackingEnabled => false;

        /// <summary>The screen to which the target belongs; none for the HUD and the level.</summary>
        public virtual IUIScreen? Screen => null;

        /// <summary>Whether the target is there to be seen. The hand hides while the HUD or the screen around the target has faded away.</summary>
        public virtual bool IsTargetSeen => true;

        /// <summary>The button that the hand would press; none for a thing of the level.</summary>
        public virtual Button? Button => null;

        /// <summary>Where the hand is, on <see cref="TutorialController.Surface"/>.</summary>
        public abstract Vector2 GetPosition();
    }

    /// <summary>Taps on a thing of the level, or where it was last.</summary>
    public sealed class BindToObject : Params
    {
        private Vector2 _lastKnownPosition;

        public Transform? Target { get; init; }
        public bool TrackingEnabled { get; init; } = true;
        public override bool IsTrackingEnabled => TrackingEnabled;

        public override Vector2 GetPosition() =>
            Target.IsAlive() ? _lastKnownPosition = TutorialController.GameCameraToSurfacePoint(Target.Position + Offset) : _lastKnownPosition;
    }

    /// <summary>Taps on a thing of the screen, or where it was last.</summary>
    public sealed class BindToUiObject : Params
    {
        private Vector2 _lastKnownPosition;
        private bool _wasSeen = true;

        public Transform? Target { get; init; }
        public bool TrackingEnabled { get; init; } = true;
        public override bool IsTrackingEnabled => TrackingEnabled;
        public override IUIScreen? Screen => Target.IsAlive() ? Target.GetComponentInParent<IUIScreen>() : null;
        public override bool IsTargetSeen => Target.IsAlive() ? _wasSeen = Target.SceneObject.IsActiveInHierarchy && Group.GetAlpha(Target) > 0 : _wasSeen;
        public override Button? Button => Target.IsAlive() ? Target.GetComponentInParent<Button>() : null;

        public override Vector2 GetPosition() =>
            Target.IsAlive() ? _lastKnownPosition = TutorialController.UiToSurfacePoint(FindMiddle(Target) + Offset) : _lastKnownPosition;

        // The position of a box may be one of its corners.
        private static Vector3 FindMiddle(Transform target) =>
            target.GetComponent<Box>() is { } box ? target.TransformPoint(new Vector3(box.Rect.Center, 0)) : target.Position;
    }

    public sealed class BindToUiPosition : Params
    {
        public Vector3 Position { get; init; }

        public override Vector2 GetPosition() => TutorialController.UiToSurfacePoint(Position + Offset);
    }

    public sealed class BindToWorldPosition : Params
    {
        public Vector3 Position { get; init; }

        public override Vector2 GetPosition() => TutorialController.GameCameraToSurfacePoint(Position + Offset);
    }
}
