using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// A card in the world. The one that the mission asks for is always large; the others are small, so that the island can be seen, and
/// grow when the hero steps up to them. None hides him, or peeps out from under the HUD or over the window's edge. It jumps a little
/// with everything that is paid.
/// </summary>
public sealed class LivelyCard : Component
{
    private const float Stiffness = 190;
    private const float Damping = 19;
    private const float Kick = 1.6f;                        // sizes a second
    private const float AtRest = 0.0005f;
    private const float Least = 0.01f;
    private const float Clearance = 16;                     // units that a hidden card needs to come back, so that it does not flutter

    [Authored] private float _farSize = 0.68f;
    [Authored] private float _reach = 3.4f;                 // metres from the hero to what it belongs to

    private LimitedResourceReceiverBase? _site;
    private Box _box = null!;
    private Vector3 _fullSize;
    private float _size;
    private float _speed;
    private bool _isShown;

    protected override void OnCreated()
    {
        (_fullSize, _box) = (Transform.LocalScale, GetComponent<Box>()!);
        _site = GetComponentInParent<LimitedResourceReceiverBase>(includeInactive: true);
    }

    protected override void OnEnabled()
    {
        (_size, _speed) = (Least, 0);
        Transform.LocalScale = _fullSize * _size;
        _site?.ResourceViewReceived += Jump;
    }

    protected override void OnDisabled() => _site?.ResourceViewReceived -= Jump;

    protected override void OnUpdate()
    {
        var missing = FindSize() - _size;
        if (MathF.Abs(missing) < AtRest && MathF.Abs(_speed) < AtRest)
            return;
        _speed += (missing * Stiffness - _speed * Damping) * Clock.Step;
        _size = MathF.Max(_size + _speed * Clock.Step, Least);
        Transform.LocalScale = _fullSize * _size;
    }

    private void Jump(ResourceType type) => _speed = Kick;

    private float FindSize()
    {
        if (Location.Instance?.PlayerCharacter is not { } hero || World.Find<IGameplayCamera>()?.Camera is not { } camera)
            return 1;
        if (GameSession.Instance is { IsRunning: false })
            return Least;
        var way = hero.Transform.Position - (Transform.Parent ?? Transform).Position;
        var isNear = way.X * way.X + way.Z * way.Z < _reach * _reach;

        // What stands nearer to the camera shall not be louder for that.
        var seen = camera.WorldToScreen(Transform.Position);
        var depth = Math.Clamp(seen.Z / camera.WorldToScreen(hero.Transform.Position).Z, 0.7f, 1.3f);
        var size = depth * (isNear || _site is { IsLockedByTutorial: true } ? 1 : _farSize);
        var pixels = (camera.WorldToScreen(Transform.Position + Vector3.UnitX).X - seen.X) * _fullSize.X;
        var foot = new Vector2(seen.X, seen.Y);
        if (!isNear && !HasRoom(foot, pixels * size))
            size = depth * _farSize;
        _isShown = (isNear || HasRoom(foot, pixels * size)) && !Hides(camera.WorldToScreen(hero.Transform.Position + Vector3.UnitY), foot, pixels * size);
        return _isShown ? size : Least;
    }

    private bool Hides(Vector3 hero, Vector2 foot, float pixels)
    {
        var margin = new Vector2(_isShown ? Clearance : 0);
        return new Rect(_box.Rect.Min + margin, _box.Rect.Max - margin).Contains((new Vector2(hero.X, hero.Y) - foot) / pixels);
    }

    /// <param name="foot">Where its pivot is seen.</param>
    /// <param name="pixels">For each of its units.</param>
    private bool HasRoom(Vector2 foot, float pixels)
    {
        var margin = new Vector2(_isShown ? 0 : Clearance * World.Ui.Scale);
        var place = new Rect(foot + _box.Rect.Min * pixels - margin, foot + _box.Rect.Max * pixels + margin);
        var window = new Rect(Vector2.Zero, World.Platform.Window.Size);
        return window.Contains(place.Min) && window.Contains(place.Max) && !HudPatch.AnyCovers(place);
    }
}
