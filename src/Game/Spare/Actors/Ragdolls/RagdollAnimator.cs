using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets an animated figure fall like a doll, and get up again.</summary>
public sealed class RagdollAnimator : Component
{
    private const float CollisionsDelay = 0.5f;             // seconds

    private static readonly MinMax Torque = new(60, 180);

    [Authored] private Animator _animator = null!;
    [Authored] private Ragdoll _ragdoll = null!;
    [Authored] private LimbFollower _limbs = null!;         // lets the figure's joints follow the falling limbs
    [Authored] private float _blendTime = 0.5f;             // seconds
    [Authored] private string _bodyPartTag = "BodyPart";
    [Authored] private bool _keepCharacterLookToRagdoll = true;
    [Authored] private FigureAnimation? _defaultController;

    private readonly List<RagdollBodyPart> _bodyParts = [];

    public Animator Animator => _animator;
    public Ragdoll Ragdoll => _ragdoll;

    public bool InitAnimator(FigureAnimation? controller)
    {
        _animator.Enabled = controller is not null;
        _animator.Animation = controller ?? _defaultController;
        return controller is not null;
    }

    public void SetBlendTime(float time) => _blendTime = time;

    public void EnableRagdoll(Vector3 startedVelocity)
    {
        if (_ragdoll.IsActive)
            return;
        Animate(false);
        _ragdoll.SetActive(true, CollisionsDelay);
        _ragdoll.SetVelocity(startedVelocity);
        _ragdoll.AddTorque(new Vector3(World.Random.Range(Torque), World.Random.Range(Torque), World.Random.Range(Torque)));
    }

    /// <summary>Lets the figure stand up at once. Call <see cref="InitAnimator"/> to animate it again.</summary>
    public void DisableRagdoll()
    {
        if (!_ragdoll.IsActive)
            return;
        DisableRagdollInner(resetRotation: true);
        AdvanceAnimator();
    }

    /// <summary>Lets the figure get up softly.</summary>
    public void BlendToAnimator()
    {
        DisableRagdollInner(resetRotation: false);
        if (_bodyParts.Count == 0)
            FindBodyParts();
        _bodyParts.ForEach(static part => part.Cache());
        StartRoutine(BlendRoutine(FindFacing()));
    }

    public void DisableRagdollInner(bool resetRotation)
    {
        _ragdoll.Transform.LocalPosition = Vector3.Zero;
        if (resetRotation)
            _ragdoll.Transform.LocalRotation = Quaternion.Identity;
        _ragdoll.SetActive(false, 0);
        _ragdoll.SetVelocity(Vector3.Zero);
    }

    private IEnumerator<Wait> BlendRoutine(Vector3 facing)
    {
        for (var progress = 0f; progress < _blendTime;)
        {
            progress += World.Clock.DeltaTime;
            AdvanceAnimator();
            if (_keepCharacterLookToRagdoll)
                KeepFacing(facing);
            foreach (var part in _bodyParts)
                part.Blend(progress / _blendTime);
            _limbs.Advance(0);
            yield return Wait.Frame;
        }
        Animate(true);
    }

    private void AdvanceAnimator()
    {
        Animate(true);
        _animator.Advance(World.Clock.DeltaTime);
        Animate(false);
    }

    private void Animate(bool value) => (_limbs.Enabled, _animator.Enabled) = (!value, value);

    private void FindBodyParts()
    {
        foreach (var body in _ragdoll.Rigidbodies)
        {
            if (body.SceneObject.Tag != _bodyPartTag)
                continue;
            var part = body.SceneObject.AddComponent<RagdollBodyPart>();
            part.Init(blendRotationOnly: body != _ragdoll.Hips);
            _bodyParts.Add(part);
        }
    }

    /// <summary>Turns the figure so that its head points where it pointed after the fall.</summary>
    private void KeepFacing(Vector3 facing)
    {
        var present = FindFacing();
        if (facing == Vector3.Zero || present == Vector3.Zero)
            return;
        var turn = MathF.Atan2(facing.X, facing.Z) - MathF.Atan2(present.X, present.Z);
        _animator.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn) * _animator.Transform.Rotation;
    }

    /// <summary>The direction from the legs to the head, along the ground.</summary>
    private Vector3 FindFacing()
    {
        if (_animator.Joint("head") is not { } head || _animator.Joint("leg.l") is not { } left || _animator.Joint("leg.r") is not { } right)
            return Vector3.Zero;
        return Vectors.Direction((head.Position - (left.Position + right.Position) / 2) with { Y = 0 });
    }
}
