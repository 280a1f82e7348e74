using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// A card over a site. It is small from afar, so that the island can be seen, makes room for the HUD, grows when the hero comes near,
/// and jumps a little with everything that is paid.
/// </summary>
public sealed class LivelyCard : Component
{
    private const float Stiffness = 190;
    private const float Damping = 17;
    private const float Kick = 1.6f;                        // sizes a second
    private const float AtRest = 0.0005f;

    // Units from the upper corners that the HUD takes on the left and on the right.
    private static readonly Vector2 LeftHud = new(540, 640), RightHud = new(400, 240);

    private const float TopHud = 220;
    private const float Middle = 0.9f;                      // metres above the card's foot

    [Authored] private float _farSize = 0.72f;
    [Authored] private float _reach = 7.5f;                 // metres from the hero, like the next
    [Authored] private float _readingReach = 3;

    private LimitedResourceReceiverBase? _site;
    private Vector3 _fullSize;
    private float _size;
    private float _speed;

    protected override void OnCreated()
    {
        _fullSize = Transform.LocalScale;
        _site = GetComponentInParent<LimitedResourceReceiverBase>(includeInactive: true);
    }

    protected override void OnEnabled()
    {
        (_size, _speed) = (0.01f, 0);
        Transform.LocalScale = _fullSize * _size;
        _site?.ResourceViewReceived += Jump;
    }

    protected override void OnDisabled() => _site?.ResourceViewReceived -= Jump;

    protected override void OnUpdate()
    {
        // Who stands before it wants to read it, wherever it is; else nothing shall peep out from under the HUD.
        var missing = (!IsHeroWithin(_readingReach) && IsUnderHud() ? 0 : IsHeroWithin(_reach) ? 1 : _farSize) - _size;
        if (MathF.Abs(missing) < AtRest && MathF.Abs(_speed) < AtRest)
            return;
        _speed += (missing * Stiffness - _speed * Damping) * Clock.Step;
        _size = MathF.Max(_size + _speed * Clock.Step, 0.01f);
        Transform.LocalScale = _fullSize * _size;
    }

    private void Jump(ResourceType type) => _speed = Kick;

    private bool IsUnderHud()
    {
        if (World.Find<IGameplayCamera>()?.Camera is not { } camera)
            return false;
        var seen = camera.WorldToScreen(Transform.Position + Transform.Up * Middle) / World.Ui.Scale;
        var (size, down) = (World.Ui.Size, World.Ui.Size.Y - seen.Y);
        return down < TopHud || (seen.X < LeftHud.X && down < LeftHud.Y) || (seen.X > size.X - RightHud.X && down < RightHud.Y);
    }

    private bool IsHeroWithin(float reach)
    {
        if (Location.Instance?.PlayerCharacter is not { } hero)
            return true;
        var way = hero.Transform.Position - Transform.Position;
        return way.X * way.X + way.Z * way.Z < reach * reach;
    }
}
