using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a building leap when its site has just been paid.</summary>
public sealed class BuildingFanfare : Component
{
    private const float MomentTime = 1.15f;         // seconds, like all times here
    private const float CrouchTime = 0.14f;
    private const float ThudTime = 0.54f;
    private const float SettleTime = 0.6f;
    private const float Crouch = 0.24f;             // share of the building's height
    private const float Stretch = 0.13f;            // share of the building's height
    private const float Squash = 0.26f;             // share of the building's height
    private const float LeapHeight = 0.95f;         // metres
    private const float Swings = 2;
    private const float ShakePower = 0.5f;
    private const float FlightTime = 1;             // the camera's flight to the building
    private const float LookTime = 3.4f;

    [Authored] private LimitedResourceReceiverBase _resourceReceiver = null!;
    [Authored] private Transform _body = null!;
    [Authored] private ParticleSystem _effect = null!;
    [Authored] private Transform? _view;            // where the camera looks first, if the building is far from its pad

    private Vector3 _size;
    private Vector3 _place;

    protected override void OnCreated() => (_size, _place) = (_body.LocalScale, _body.LocalPosition);

    protected override void OnEnabled()
    {
        // A building that was paid before the level was loaded does not leap.
        if (_resourceReceiver.JustPurchased)
            StartRoutine(Leap());
    }

    protected override void OnDisabled() => Show(0, 0);

    private IEnumerator<Wait> Leap()
    {
        if (_view is not null && GameplayCamera.Instance is { } camera)
        {
            Moments.Current.Begin(MomentRank.Built, FlightTime + MomentTime);
            var isThere = false;
            camera.FocusTarget(this, _view, 0, LookTime, focused: () => isThere = true);
            yield return Wait.Until(() => isThere);
        }
        Moments.Current.Begin(MomentRank.Built, MomentTime);
        var time = 0f;
        for (; time < ThudTime; time += World.Clock.DeltaTime)
        {
            var (crouched, flight) = (Numbers.Share(0, CrouchTime, time), Numbers.Share(CrouchTime, ThudTime, time));
            Show(float.Lerp(-Crouch * crouched, Stretch, Math.Clamp(4 * flight, 0, 1)) * (1 - flight * flight * flight), LeapHeight * 4 * flight * (1 - flight));
            yield return Wait.Frame;
        }
        _effect.Play();
        GameplayCamera.Instance?.DoShake(GameplayCamera.ShakeType.Default, ShakePower);
        Location.Instance?.PlayerCharacter?.Cheer();
        for (; time < ThudTime + SettleTime; time += World.Clock.DeltaTime)
        {
            var left = 1 - (time - ThudTime) / SettleTime;
            Show(-Squash * left * left * MathF.Cos((1 - left) * Swings * MathF.Tau), 0);
            yield return Wait.Frame;
        }
        Show(0, 0);
    }

    /// <param name="growth">How much higher the building is than usual, as a share of its height.</param>
    private void Show(float growth, float height)
    {
        _body.LocalScale = _size * new Vector3(1 - growth / 2, 1 + growth, 1 - growth / 2);
        _body.LocalPosition = _place + Vector3.UnitY * height;
    }
}
