/*
 * Listens to what the player feels and hears: vibrations go into a log that takes the place of the
 * phone's tool, and sounds are read from the world. The constructor puts the log in place before
 * the host starts the services, and then switches haptics on. The tests call HapticService
 * directly or go through FeedbacksLibrary, and compare lengths in milliseconds and names of
 * sounds. The last test covers effects and the pool they return to.
 */
using System.Numerics;
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Services;

public sealed class FeedbackTests : IDisposable
{
    private readonly World _world = TestWorld.Create();
    private readonly VibrationLog _vibrations = new();

    public FeedbackTests()
    {
        _world.Place<SoundFennelger>(nameof(SoundFennelger));
        Tessel.Current.Tool = _vibrations;
        _world.RunUntil(AppHost.CreateDefault().AddLoomVibrations().AddLoomkit().RunAsync());
        HapticService.Instance.IsEnabled = true;
    }

    private static FeedbacksLibrary Library => FeedbacksLibrary.Instance!;

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(HapticFeedbackType.RigidImpact, 15)]
    [InlineData(HapticFeedbackType.SoftLightImpact, 10)]
    [InlineData(HapticFeedbackType.HeavyImpact, 35)]
    [InlineData(HapticFeedbackType.SoftNoneImpact, null)]
    public void EveryKindOfShakeHasItsLength(HapticFeedbackType type, int? milliseconds)
    {
        HapticService.Instance.DoFeedback(type);
        // A kind without a length must not reach the phone at all, not even with 0.
        Assert.Equal(milliseconds is { } time ? [time] : [], _vibrations.Times);
    }

    [Fact]
    public void RepeatedShakesEndWithTheirTagOrTheSwitch()
    {
        var haptics = HapticService.Instance;
        haptics.DoMultipleFeedback(HapticFeedbackType.HeavyImpact, 3);
        // This replaces the heavy series before its first shake, so no 35 is ever logged. The log
        // starts with one light shake of 10 and one of 15 from the engine. Once that is stopped,
        // the two remaining light ones make four entries.
        haptics.DoMultipleFeedback(HapticFeedbackType.LightImpact, 3, 0.5f);
        haptics.DoInfiniteFeedback(HapticFeedbackType.MediumImpact, 0.4f, "engine");
        _world.Run(0.1f);
        Assert.Equal([10, 15], _vibrations.Times);
        haptics.StopInfiniteFeedback("engine");
        _world.Run(5);
        Assert.Equal([10, 15, 10, 10], _vibrations.Times);

        haptics.DoInfiniteFeedback(HapticFeedbackType.MediumImpact, 0.4f);
        // Switching off ends the endless shake before it has begun, so the count stays at 4.
        haptics.IsEnabled = false;
        _world.Run(1);
        Assert.Equal(4, _vibrations.Times.Count);
    }

    [Fact]
    public void AStrongFeedbackIsNotBlurredByFlyingGoods()
    {
        Library.PlayCollectResource(ResourceType.Diamond);
        Library.PlayCollectResource(ResourceType.Wood);
        Library.PlayCollectResource(ResourceType.Money);
        // Three pickups make three sounds but only two shakes. After 1.1 seconds of rest, wood can
        // shake the phone again.
        Assert.Equal([15, 10], _vibrations.Times);
        Assert.Equal(["Gem", "Pickup", "Coin"], _world.Sounds());
        _world.Run(1.1f);
        Library.PlayCollectResource(ResourceType.Wood);
        Assert.Equal(3, _vibrations.Times.Count);
    }

    [Theory]
    [InlineData(ResourceType.Ruby, "PayGem")]
    [InlineData(ResourceType.Wood, "Pay")]
    [InlineData(ResourceType.None, null)]
    public void PayingSoundsLikeWhatIsPaid(ResourceType type, string? sound)
    {
        Library.PlaySpendResource(type);
        // SingleOrDefault also fails if paying makes more than one sound, and gives null for
        // silence.
        Assert.Equal(sound, _world.Sounds().SingleOrDefault());
    }

    [Fact]
    public void EveryNamedFeedbackHasItsSound()
    {
        // The feedbacks are found by the type of the property, so a new one is tested without a
        // change here. One that is left null makes the test fail.
        var feedbacks = typeof(FeedbacksLibrary).GetProperties().Where(property => property.PropertyType == typeof(Feedback)).Select(property => (Feedback?)property.GetValue(Library));
        Assert.All(feedbacks, feedback => feedback!.Play());
        Assert.True(_world.Audio.Voices.Count >= 20);
        Library.PlaySpawnResource(ResourceType.Gold);
        Assert.StartsWith("PickOre", _world.Sounds()[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void EffectsGoBackToTheirPool()
    {
        _world.Place<CustomVfxFactory>(nameof(CustomVfxFactory));
        // Each effect whose name starts with Fx is created, so a new one has to show particles
        // within 0.1 seconds and be finished after 5.
        foreach (var name in _world.Content.Names<ParticleEffect>().Where(name => name.StartsWith("Fx", StringComparison.Ordinal)))
            CustomVfx.Create(new CustomVfxType(name), new Vector3(1, 2, 3));
        var leaves = CustomVfxFactory.Instance.ActiveProducts.First(effect => effect.Type == CustomVfxType.FxLeaves);
        _world.Run(0.1f);
        Assert.Equal(new Vector3(1, 2, 3), leaves.Transform.Position);
        Assert.All(CustomVfxFactory.Instance.ActiveProducts, effect => Assert.True(effect.GetComponent<ParticleSystem>()!.Count > 0, $"{effect.Type} shows nothing."));
        _world.Run(5);
        Assert.Empty(CustomVfxFactory.Instance.ActiveProducts);
        // Getting the very same object back proves that the pool reuses it.
        Assert.Same(leaves, CustomVfx.Create(CustomVfxType.FxLeaves, Vector3.Zero));
    }

    private sealed class VibrationLog : IToolManager
    {
        public List<long> Times { get; } = [];

        public void ShockPhoneTime(long milliseconds) => Times.Add(milliseconds);
        public void ApplicationExit() { }
    }
}
