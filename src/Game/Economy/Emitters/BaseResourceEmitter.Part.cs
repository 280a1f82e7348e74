using System.Numerics;

namespace Tidemark.Game;

public abstract partial class BaseResourceEmitter
{
    /// <summary>A part of an emitter that breaks off as a whole, and the splinters that fly from it.</summary>
    public sealed class Part
    {
        private const float ShowTime = 0.5f;
        private const float ThrowSpeed = 4.6f;              // metres a second
        private const float SpinSpeed = 10;                 // radians a second
        private const float LyingTime = 2;
        private const float ShrinkTime = 0.3f;

        [Authored] private List<RigidBody> _rigidbodies = [];
        [Authored(IsMain = true)] private SceneObject? _object;
        [Authored] private bool _scaledObjectActivation;    // grows instead of being there at once
        [Authored] private bool _usePartSpawnPosition;      // the goods jump out of this part, not out of the middle of the tree or rock
        [Authored] private bool _useOffset;
        [Authored] private Vector3 _offset;

        private readonly Dictionary<RigidBody, (Vector3 Position, Quaternion Rotation)> _initialPartPoses = [];
        private Transform? _motionRoot;

        public enum State
        {
            NotInitialized = 0,
            Normal = 1,
            Broken = 2,
        }

        public State PartState { get; private set; }
        public SceneObject? Object => _object;
        public bool UsePartSpawnPosition => _usePartSpawnPosition;

        public void Initialize(Transform root, Transform? motionRoot)
        {
            _motionRoot = motionRoot;
            foreach (var splinter in _rigidbodies)
            {
                // Only the first pose of a splinter counts. Later it may lie where it has flown.
                if (_initialPartPoses.ContainsKey(splinter))
                    continue;
                splinter.Transform.SetParent(root);
                _initialPartPoses.Add(splinter, (splinter.Transform.LocalPosition, splinter.Transform.LocalRotation));
            }
            SetObjectActive(true);
        }

        public void DeInitialize() => World.Current.Tweens.Kill(this);

        public void Restore()
        {
            PartState = State.Normal;
            foreach (var (splinter, pose) in _initialPartPoses)
                PutBack(splinter, pose);
            SetObjectActive(true);
        }

        /// <param name="isStruck">Whether a blow has broken the part, so that splinters fly.</param>
        public void Break(bool isStruck)
        {
            PartState = State.Broken;
            foreach (var (splinter, pose) in _initialPartPoses)
            {
                PutBack(splinter, pose);
                if (isStruck)
                    Throw(splinter);
            }
            SetObjectActive(false);
        }

        public Vector3 GetPosition(Vector3 root)
        {
            if (_useOffset)
                return root + _offset;
            return _object?.Transform.Position ?? root;
        }

        public Vector3 GetSpawnPosition(Vector3 root) => _usePartSpawnPosition ? GetPosition(root) : root;

        public void SetObjectActive(bool isActive)
        {
            if (_object is null)
                return;
            _object.SetActive(isActive);
            if (!_scaledObjectActivation)
                return;
            if (isActive)
                _object.Transform.ScaleTo(1, ShowTime).SetEase(Ease.OutExpo).SetId(this);
            else
                _object.Transform.LocalScale = Vector3.Zero;
        }

        private void PutBack(RigidBody splinter, (Vector3 Position, Quaternion Rotation) pose)
        {
            var place = splinter.Transform;
            // The splinters of a tree that sinks break off just over the ground.
            place.LocalPosition = _motionRoot is null ? pose.Position : pose.Position with { Y = 0 };
            place.LocalRotation = pose.Rotation;
            place.LocalScale = Vector3.One;
            splinter.SceneObject.SetActive(false);
        }

        private void Throw(RigidBody splinter)
        {
            var world = splinter.World;
            splinter.SceneObject.SetActive(true);
            splinter.Velocity = Vectors.Direction(Vectors.Direction(splinter.Transform.LocalPosition) with { Y = 0.5f }) * ThrowSpeed;
            splinter.AngularVelocity = world.Random.OnSphere() * SpinSpeed;
            world.Tweens.Sequence()
                .AppendInterval(LyingTime)
                .Append(splinter.Transform.ScaleTo(0.01f, ShrinkTime).SetEase(Ease.InExpo))
                .AppendCallback(() => splinter.SceneObject.SetActive(false))
                .SetId(this);
        }
    }
}
