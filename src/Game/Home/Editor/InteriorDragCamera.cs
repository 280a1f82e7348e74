using System.Numerics;

namespace Tidemark.Game;

/// <summary>Brings the camera to the room that the player furnishes, and lets him drag the view.</summary>
public sealed partial class InteriorDragCamera : Component
{
    private const int MomentumSamples = 5;
    private const float ArrivalTime = 0.3f;                 // seconds

    [Authored] private TouchZone _touchZone = null!;
    [Authored] private Box? _free;                          // the part of the screen that shows the room
    [Authored] private float _camOverdragMargin = 5;
    [Authored] private Vector2 _boundaryMin = new(-1000);   // the south-western corner of the ground that may be seen if _free is not set; y is north
    [Authored] private Vector2 _boundaryMax = new(1000);
    [Authored] private float _camFollowFactor = 15;
    [Authored] private float _autoScrollDamp = 300;
    [Authored] private Curve _autoScrollDampCurve = new((0, 1, 0), (0.7f, 0.9f, -0.5f), (1, 0.01f, -0.85f));
    [Authored] private float _dragBackSpringFactor = 10;
    [Authored] private float _autoScrollVelocityMax = 60;
    [Authored] private float _dampFactorTimeMultiplier = 2;
    [Authored] private bool _is2dOverdragMarginEnabled;
    [Authored] private Vector2 _camOverdragMargin2d = new(5);
    [Authored] private bool _useUntransformedCamBoundary;   // the limits are for the camera itself, not for the ground that it sees
    [Authored] private float _maxHorizonFallbackDistance = 10000;

    private readonly List<Vector3> _dragCameraMoveVector = new(MomentumSamples);
    private bool _isDraggingSceneObject;
    private Vector3 _dragStartCamPos;
    private Vector3 _targetPositionClamped;
    private Vector2 _cameraScrollVelocity;
    private Vector2 _camVelocity;
    private Vector3 _posLastFrame;
    private double _timeRealDragStop;
    private Routine? _arrival;

    public bool IsDragging { get; private set; }

    /// <summary>Whether the view follows the finger softly.</summary>
    public bool IsSmoothingEnabled { get; set; } = true;

    /// <summary>How fast the finger has pulled the view in the last ticks, in metres a second; the latest comes last.</summary>
    public IReadOnlyList<Vector3> DragCameraMoveVector => _dragCameraMoveVector;

    /// <summary>Where the camera may stand.</summary>
    public Vector2 CamPosMin { get; private set; }
    public Vector2 CamPosMax { get; private set; }

    /// <summary>Metres by which the player can pull the view too far. The view springs back when he lets go.</summary>
    public Vector2 CamOverdragMargin2d
    {
        get => _is2dOverdragMarginEnabled ? _camOverdragMargin2d : new Vector2(_camOverdragMargin);
        set => (_camOverdragMargin2d, _camOverdragMargin) = (value, value.X);
    }

    public Camera? Camera => GameplayCamera.Instance?.Camera;
    public static Transform CameraTransform => GameplayCamera.Instance!.Transform;

    private bool IsArriving => _arrival is { IsRunning: true };

    /// <summary>Finds the floor or the wall over which furniture can be dragged.</summary>
    public bool RaycastSurface(Ray ray, out RayHit hit) => World.Physics.Raycast(ray.Origin, ray.Direction, out hit, layers: ObjectLayerMask.Default) && hit.Collider is not null;

    /// <summary>Keeps the view still while the player drags furniture.</summary>
    public void OnDragSceneObject() => _isDraggingSceneObject = true;

    /// <summary>Sets the place to which the camera moves while the player drags the view.</summary>
    public void SetTargetPosition(Vector3 position) => _targetPositionClamped = position;

    protected override void OnEnabled()
    {
        _touchZone.PointerDown += OnPointerDown;
        _touchZone.PointerUp += OnPointerUp;
        _touchZone.BeginDrag += OnBeginDrag;
        _touchZone.Drag += OnDrag;
        _touchZone.EndDrag += OnEndDrag;
        World.Platform.Window.Resized += Arrive;
        Arrive();
    }

    protected override void OnDisabled()
    {
        _touchZone.PointerDown -= OnPointerDown;
        _touchZone.PointerUp -= OnPointerUp;
        _touchZone.BeginDrag -= OnBeginDrag;
        _touchZone.Drag -= OnDrag;
        _touchZone.EndDrag -= OnEndDrag;
        World.Platform.Window.Resized -= Arrive;
    }

    protected override void OnUpdate()
    {
        if (_cameraScrollVelocity == Vector2.Zero)
            return;
        var (speed, since) = (_cameraScrollVelocity.Length(), (float)(World.Clock.UnscaledTime - _timeRealDragStop));
        var brake = Math.Clamp(since * _dampFactorTimeMultiplier, 0, 1) * _autoScrollDamp * World.Clock.UnscaledDeltaTime
            * EvaluateAutoScrollDampCurve(Math.Clamp(1 - speed / _autoScrollVelocityMax, 0, 1));
        _cameraScrollVelocity = brake >= speed ? Vector2.Zero : _cameraScrollVelocity * (1 - brake / speed);
    }

    protected override void OnLateUpdate()
    {
        var seconds = World.Clock.UnscaledDeltaTime;
        if (Camera is null || IsArriving || seconds <= 0)
            return;
        UpdatePosition(seconds);
        _camVelocity = ProjectVector3(CameraTransform.Position - _posLastFrame) / seconds;
        _posLastFrame = CameraTransform.Position;
    }

    /// <param name="slowness">0 at the highest speed, 1 at rest.</param>
    private float EvaluateAutoScrollDampCurve(float slowness) => _autoScrollDampCurve.At(slowness);

    private void Arrive()
    {
        StopRoutine(_arrival);
        if (Camera is not null)
            _arrival = StartRoutine(ArriveRoutine());
    }

    private IEnumerator<Wait> ArriveRoutine()
    {
        (IsDragging, _cameraScrollVelocity) = (false, Vector2.Zero);
        // After the window changes its size, the interface needs a tick to arrange itself.
        yield return Wait.Frame;
        var (start, goal) = (CameraTransform.Position, FindPlace() ?? CameraTransform.Position);
        for (var time = 0f; time < ArrivalTime && start != goal;)
        {
            time += World.Clock.UnscaledDeltaTime;
            var share = 1 - Math.Clamp(time / ArrivalTime, 0, 1);
            CameraTransform.Position = Vector3.Lerp(goal, start, share * share);
            yield return Wait.Frame;
        }
        ComputeCamBoundaries(_free is not null);
        _posLastFrame = CameraTransform.Position;
    }

    private void OnPointerDown(Vector2 point) => _cameraScrollVelocity = Vector2.Zero;
    private void OnPointerUp() => _isDraggingSceneObject = false;

    private void OnBeginDrag(Vector2 start)
    {
        if (_isDraggingSceneObject || IsArriving || Camera is null)
            return;
        (IsDragging, _cameraScrollVelocity) = (true, Vector2.Zero);
        _dragStartCamPos = _targetPositionClamped = CameraTransform.Position;
        _dragCameraMoveVector.Clear();
    }

    private void OnDrag(Vector2 start, Vector2 current)
    {
        if (_isDraggingSceneObject)
            IsDragging = false;
        if (!IsDragging)
            return;
        SetTargetPosition(GetClampToBoundaries(_dragStartCamPos - GetDragVector(start, current)));
    }

    private void OnEndDrag(Vector2 point)
    {
        if (IsDragging)
            (_cameraScrollVelocity, _timeRealDragStop) = (_camVelocity * 0.5f, World.Clock.UnscaledTime);
        IsDragging = false;
        _dragCameraMoveVector.Clear();
    }

    private void UpdatePosition(float seconds)
    {
        var place = CameraTransform.Position;
        if (IsDragging)
        {
            var move = (_targetPositionClamped - place) * (IsSmoothingEnabled ? Math.Clamp(seconds * _camFollowFactor, 0, 1) : 1);
            place += move;
            if (_dragCameraMoveVector.Count == MomentumSamples)
                _dragCameraMoveVector.RemoveAt(0);
            _dragCameraMoveVector.Add(-move / seconds);
        }
        place += UnprojectVector2(_cameraScrollVelocity) * seconds;
        if (!IsDragging)
            place += UnprojectVector2(ComputeOverdragSpringBackVector(ProjectVector3(place))) * seconds * _dragBackSpringFactor;
        CameraTransform.Position = GetClampToBoundaries(place);
    }
}
