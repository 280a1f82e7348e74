using System.Numerics;

namespace Tidemark.Game;

/// <summary>Money that bursts out where it was earned, and flies to its counter piece by piece.</summary>
public static partial class FlyingCurrencyFx
{
    private const int FewParticles = 15;
    private const int MostParticles = 30;
    private const float Interval = 0.03f;               // seconds between two pieces
    private const float BurstTime = 0.2f;
    private const float FlyTime = 0.7f;
    private const float FadeTime = 0.1f;

    /// <summary>What flies for each kind of money: the icon of its counter, unless another pool was set.</summary>
    public static IDictionary<Currency, IParticlesPool> Pools => World.Current.State<PoolsByCurrency>();

    public static int GetParticlesCountFor(int value, Currency currency) =>
        value < FewParticles ? value : Math.Clamp(value / (currency == Currency.Money ? 100 : 10), FewParticles, MostParticles);

    public static void Show(ShowOptions options)
    {
        if (!options.Validate())
        {
            options.Callback?.Invoke();
            return;
        }
        if (!Pools.TryGetValue(options.Currency, out var pool))
            Pools.Add(options.Currency, pool = new CurrencyDefinitionParticlesPool(options.Currency));
        for (var i = 0; i < options.ParticlesCount; i++)
        {
            if (pool.Get(options.Parent!) is not { } image)
            {
                options.CurrencyControl?.SetOnTop(false);
                options.Callback?.Invoke();
                return;
            }
            if (options.SetCurrencyControlOnTop)
                options.CurrencyControl?.SetOnTop(true);
            Launch(options, pool, image, i);
        }
    }

    private static void Launch(ShowOptions options, IParticlesPool pool, Image image, int number)
    {
        var (world, piece) = (World.Current, image.Transform);
        image.Color = Colors.TransparentWhite;
        piece.Position = options.SourcePosition;
        var (reach, angle) = (world.Random.Range(30f, 150f), world.Random.Range(0, MathF.Tau));
        var side = reach * MathF.Sin(angle);
        var burst = options.SourcePosition + new Vector3(side, reach * MathF.Cos(angle), 0);

        Start(world.Tweens.Sequence()
            .Append(piece.MoveTo(burst, BurstTime).SetEase(Ease.OutExpo))
            .AppendInterval(Interval * number)
            .AppendCallback(() => Start(piece.DOFlyTo(options.TargetPosition!.Value, FlyTime, side > 0 ? -1 : 1).SetEase(Ease.InOutQuad).OnCompleted(Land))));
        Start(world.Tweens.Sequence()
            .Append(image.FadeTo(1, FadeTime))
            .AppendInterval(Interval * number + 0.75f)
            .Append(image.FadeTo(0, FadeTime)));
        var scale = world.Random.Range(options.StartingScaleMin, options.StartingScaleMax);
        if (MathF.Abs(scale - 1) > 0.01f)
        {
            piece.LocalScale = new Vector3(scale);
            Start(piece.ScaleTo(1, FlyTime).SetEase(Ease.InSine).SetDelay(Interval * number + BurstTime));
        }

        void Start(Tween tween) => tween.SetTarget(image).SetUnscaled();

        void Land()
        {
            if (number == 0)
                options.FirstHitCallback?.Invoke();
            world.Tweens.Kill(image);
            pool.Return(image);
            options.FlyEndRepeatFx?.Invoke();
            if (number != options.ParticlesCount - 1)
                return;
            if (options.SetCurrencyControlOnTop)
                options.CurrencyControl?.SetOnTop(false);
            options.Callback?.Invoke();
        }
    }

    private sealed class PoolsByCurrency : Dictionary<Currency, IParticlesPool>;
}
