using System.Numerics;

namespace Tidemark.Game;

// The way from the pier to the first island: tentacles rise beside the boat, and the last one strikes it down.
public sealed partial class Intro5Script
{
    private const float TentaclePause = 1;                  // seconds, like all times here
    private const float BlowDelay = 0.6f;
    private const float HitDelay = 0.2f;
    private const float SplashDelay = 0.1f;
    private const float WreckDelay = 0.35f;
    private const float WreckTime = 1.4f;
    private const float LogoTime = 0.8f;
    private const float Side = 3;                           // metres from the boat
    private const float Lead = 0.9f;                        // seconds; a tentacle rises beside the place that the boat would reach in this time at full speed
    private const float Slowing = 0.125f;                   // share of its full speed that the boat loses in a second
    private const float Slowest = 0.15f;

    private IEnumerator<Wait> Finish(PlayerBoat boat)
    {
        var drift = StartRoutine(Drift(boat));
        var side = 1;
        foreach (var tentacle in _intro5Tentacles)
        {
            yield return Wait.Seconds(TentaclePause);
            Show(tentacle, boat.Transform, side);
            side = -side;
        }
        yield return Wait.Seconds(BlowDelay);
        _intro5Tentacles[^1].RiseUp_Attack();
        yield return Wait.Seconds(HitDelay);
        FeedbacksLibrary.Instance?.OctopusTentacleHit.Play();
        yield return Wait.Seconds(SplashDelay);
        CustomVfx.Create(CustomVfxType.FxWaterSplash, boat.Transform.Position);
        yield return Wait.Seconds(WreckDelay);
        _crackedBoat.Move(boat.Transform);
        GameplayCamera.Instance?.Target = boat;
        boat.SceneObject.SetActive(false);
        yield return Wait.Seconds(WreckTime);
        drift.Stop();
        WashAshore();
    }

    /// <summary>Brings the hero to the first island. The sea has taken all that he carried.</summary>
    private static void WashAshore()
    {
        var game = GameManager.Instance!;
        GameSaveData.Current.ClearStorage(ResourceStorage.PlayerStorageName);
        // The next level is loaded only when the logo screen has faded in, or the player would see the change.
        StartLogoScreen.Show(transitCallback: () => game.Delayed(() =>
        {
            game.CurrentLevelName = GameSaveData.LevelName;
            Log.Info("<color=green>Start Level</color>");
            game.RestartLevel(showTransition: false);
        }, LogoTime));
    }

    private IEnumerator<Wait> Drift(PlayerBoat boat)
    {
        boat.Stop();
        for (var share = 1f; ; share = MathF.Max(Slowest, share - Slowing * World.Clock.DeltaTime))
        {
            boat.Transform.Position += boat.Transform.Forward * boat.Speed * share * World.Clock.DeltaTime;
            yield return Wait.Frame;
        }
    }

    private void Show(Intro5Tentacle tentacle, Transform boat, int side)
    {
        var target = boat.Position + Lead * _boat.Speed * boat.Forward;
        var place = target + Side * side * boat.Right - Vector3.UnitY;
        tentacle.Transform.Position = place;
        tentacle.Transform.LookAlong((target - place) with { Y = 0 }, Vector3.UnitY);
        tentacle.RiseUp();
        var rising = World.Tweens.Sequence().AppendInterval(0.15f).AppendCallback(() =>
        {
            FeedbacksLibrary.Instance?.OctopusTentacleRise.Play();
            GameplayCamera.Instance?.DoShake(GameplayCamera.ShakeType.Default);
        });
        rising.AppendInterval(0.15f).AppendCallback(() => CustomVfx.Create(CustomVfxType.FxWaterSplash, tentacle.Transform.Position)).SetId(tentacle);
    }
}
