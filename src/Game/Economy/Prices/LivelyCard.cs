using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// A card in the world. The one that the mission asks for is always large, and leans in from the window's edge. Other prices show
/// when the hero steps up to them, and signs are small until then, so that the island can be seen. A card pales while he is behind
/// it, fades under the HUD, and jumps a little with everything that is paid.
/// </summary>
public sealed class LivelyCard : Component
{
    private const float Stiffness = 190;
    private const float Damping = 19;
    private const float Kick = 1.6f;                        // sizes a second
    private const float AtRest = 0.0005f;
    private const float Least = 0.01f;
    private const float Brim = 24;                          // units around its words, which the HUD may cover
    private const float Pale = 0.4f;
    private const float HeroRadius = 0.7f;                  // metres, like the next
    private const float MostLean = 2.6f;
    private const float FadeSpeed = 5;                      // times a second, from whole to unseen

    [Authored] private float _farSize = 0.72f;
    [Authored] private float _reach = 3.4f;                 // metres from the hero to what it belongs to

    private LimitedResourceReceiverBase? _site;
    private Box _box = null!;
    private Group _group = null!;
    private Vector3 _fullSize;
    private float _size;
    private float _speed;
    private float _lean;                                    // metres east of its place

    protected override void OnCreated()
    {
        (_fullSize, _box, _group) = (Transform.LocalScale, GetComponent<Box>()!, GetComponent<Group>()!);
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
        if (Location.Instance?.PlayerCharacter is not { } hero || World.Find<IGameplayCamera>()?.Camera is not { } camera)
        {
            Grow(1);
            return;
        }
        var way = hero.Transform.Position - (Transform.Parent ?? Transform).Position;
        var isNear = way.X * way.X + way.Z * way.Z < _reach * _reach;
        var isGoal = _site is { IsLockedByTutorial: true };

        // What stands nearer to the camera shall not be louder for that.
        var (seen, chest) = (camera.WorldToScreen(Transform.Position), camera.WorldToScreen(hero.Transform.Position + Vector3.UnitY));
        var size = Math.Clamp(seen.Z / chest.Z, 0.7f, 1.3f) * (isNear || isGoal ? 1 : _farSize);
        var metre = camera.WorldToScreen(Transform.Position + Vector3.UnitX).X - seen.X;
        var pixels = metre * _fullSize.X * size;
        var foot = new Vector2(seen.X, seen.Y);
        var place = new Rect(foot + _box.Rect.Min * pixels, foot + _box.Rect.Max * pixels);

        var brim = new Vector2(Brim * pixels);
        var (middle, around) = (new Vector2(chest.X, chest.Y), new Vector2(HeroRadius * metre));
        var words = new Rect(place.Min + brim, place.Max - brim);
        var isAway = !isNear && (HudPatch.AnyCovers(words) || (!isGoal && (_site is not null || IsCut(words))));
        Grow(GameSession.Instance is { IsRunning: false } ? Least : size);
        Fade(isAway ? Least : place.Overlaps(new Rect(middle - around, middle + around)) ? Pale : 1);
        Lean(isGoal && seen.Z > 0 ? FindLean(place, metre) : 0);
    }

    private bool IsCut(Rect place) => place.Min.X < 0 || place.Max.X > World.Platform.Window.Size.X || place.Max.Y > World.Platform.Window.Size.Y;

    /// <summary>Metres from its place by which the card has to stand aside to be whole in the window.</summary>
    private float FindLean(Rect place, float metre)
    {
        var (left, right) = (place.Min.X / metre - _lean, (place.Max.X - World.Platform.Window.Size.X) / metre - _lean);
        return Math.Clamp(MathF.Max(-left, 0) - MathF.Max(right, 0), -MostLean, MostLean);
    }

    private void Lean(float lean)
    {
        if (MathF.Abs(lean - _lean) < AtRest)
            return;
        Transform.Position += Vector3.UnitX * (lean - _lean);
        _lean = lean;
    }

    private void Jump(ResourceType type) => _speed = Kick;

    private void Grow(float size)
    {
        var missing = size - _size;
        if (MathF.Abs(missing) < AtRest && MathF.Abs(_speed) < AtRest)
            return;
        _speed += (missing * Stiffness - _speed * Damping) * Clock.Step;
        _size = MathF.Max(_size + _speed * Clock.Step, Least);
        Transform.LocalScale = _fullSize * _size;
    }

    private void Fade(float alpha)
    {
        // A site may have put its price away altogether.
        if (_group.Alpha > 0)
            _group.Alpha += Math.Clamp(alpha - _group.Alpha, -FadeSpeed * Clock.Step, FadeSpeed * Clock.Step);
    }
}
