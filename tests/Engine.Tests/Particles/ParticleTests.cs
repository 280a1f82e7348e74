/*
 * Runs small effects, written as text in the constructor, through a real world and checks how many
 * particles live, where they are and what gets drawn. Add puts an effect on a new object, and Tick
 * or Run then moves time on. The particles of all systems count towards one shared limit, which
 * two of the tests fill on purpose.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests.Particles;

public sealed class ParticleTests : IDisposable
{
    private readonly World _world;

    public ParticleTests()
    {
        var content = new ContentLibrary();
        content.AddText("Puff.effect.yaml", "burst: 5\nlife: 0.5\nspeed: 1");
        content.AddText("Stream.effect.yaml", "rate: 60\nduration: 1\nlife: 0.5");
        content.AddText("Flood.effect.yaml", "burst: 3000\nlife: 9");
        content.AddText("Torch.effect.yaml", "rate: 60\nloops: true\nlife: 1..2\nspeed: 1..2\nchildren: [{ rate: 30, loops: true, gravity: -1 }]");
        content.AddText("Rock.effect.yaml", "burst: 20\nlife: 3\nspeed: 3\nspread: 30\ngravity: 10\nbounce: 0.5");
        content.AddText("Spores.effect.yaml", "burst: 5\nlife: 9\nflutter: 1");
        content.AddText("Hill.ground.yaml", "size: 20\nlands: { All: 0 0 20 20 }\nlayers: { name: Grass, color: 00ff00 }");
        content.AddText("Hill.scene.yaml", "/Ground: { Ground: Hill }");
        _world = new World(content) { ThrowsErrors = true };
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void StoppedComesOnceWhenTheLastParticleOfTheFamilyIsGone()
    {
        // Puff is empty after 0.5 seconds. Stream emits for 1 second and its last particle lives
        // 0.5 more, so the family ends at about 1.5: after the checks at 0.7 and 1.4, before the
        // one at 1.7.
        var parent = Add("Puff");
        var child = Add("Stream", parent.Transform);
        var stops = 0;
        parent.Stopped += () => stops++;
        _world.Run(0.7f);
        Assert.Equal(0, parent.Count);
        Assert.True(child.Count > 0);
        _world.Run(0.7f);
        Assert.Equal(0, stops);
        _world.Run(0.3f);
        Assert.Equal(1, stops);

        parent.Play();
        _world.Run(0.1f);
        Assert.Equal(5, parent.Count);
        parent.Stop();
        // No particle is older than 0.2 seconds at the next check, so none dies of age, and an
        // unchanged count shows that Stop on the parent also halts the child.
        var living = child.Count;
        _world.Run(0.1f);
        Assert.Equal(living, child.Count);
        parent.Clear();
        Assert.Equal(0, _world.Particles.Count);
        _world.Run(1);
        Assert.Equal(2, stops);
    }

    [Fact]
    public void AnEffectStandsStillWhileTheGameIsPausedUnlessItIsUnscaled()
    {
        var (held, free) = (Add("Puff"), Add("Puff"));
        free.IsUnscaled = true;
        // Both bursts must be out before the pause; otherwise held would have nothing to keep.
        _world.Tick();
        _world.Clock.Pause(this);
        _world.Run(1);
        Assert.Equal(5, held.Count);
        Assert.Equal(0, free.Count);
    }

    [Fact]
    public void TheOldestGiveWay()
    {
        var first = Add("Flood");
        _world.Tick();
        var second = Add("Flood");
        _world.Tick();
        Assert.Equal(ParticleSimulation.MostParticles, _world.Particles.Count);
        // Two bursts of 3000 are 2000 more than the 4000 that fit, and the older burst loses them
        // all.
        Assert.Equal((1_000, 3_000), (first.Count, second.Count));
    }

    [Fact]
    public void ParticlesStayInTheWorldAndBounceOffTheGround()
    {
        _world.LoadScene("Hill");
        var rocks = Add("Rock");
        rocks.Transform.Position = new Vector3(0, 1, 0);
        _world.Tick();
        // The system moves after the burst, and the rocks must stay near x = 0 instead of
        // following it to 5.
        rocks.Transform.Position = new Vector3(5, 1, 0);
        var lowest = 0f;
        for (var i = 0; i < 120; i++)
        {
            _world.Tick();
            lowest = MathF.Min(lowest, rocks.Bounds.Min.Y);
        }
        Assert.InRange(lowest, -1.1f, -0.9f);
        Assert.InRange(rocks.Bounds.Center.X, -1, 1);
    }

    [Fact]
    public void ParticlesThatBurstOutTogetherDoNotSwayInStep()
    {
        var spores = Add("Spores");
        _world.Tick();
        var together = spores.Bounds.Size.X;
        _world.Run(0.3f);
        // If all swayed alike, the cloud would shift without growing wider.
        Assert.True(spores.Bounds.Size.X > together + 0.1f);
    }

    [Fact]
    public void ManyTorchesTakeNoMemory()
    {
        for (var i = 0; i < 60; i++)
            Add("Torch");
        // The first seconds fill the world up to its limit, so that buffers have grown before
        // memory is measured. 60 torches at 60 particles a second, with lives around 1.5 seconds,
        // ask for about 5400 even without their children.
        _world.Run(5);
        Assert.Equal(0, Memory.TakenBy(() => _world.Run(2)));
        Assert.Equal(ParticleSimulation.MostParticles, _world.Particles.Count);
    }

    [Fact]
    public void OnAScreenTheyAreDrawnWithTheWidgets()
    {
        var canvas = _world.CreateObject("Screen").AddComponent<Canvas>();
        var confetti = Add("Puff", canvas.Transform);
        _world.Run(0.1f);
        Assert.Equal(5, confetti.Count);
        // Each particle is a square with four corners, and all five share one sheet of the canvas.
        Assert.Equal(5 * 4, Assert.Single(Assert.Single(_world.Graphics.Canvases).Sheets).Mesh.Vertices.Count);
    }

    [Fact]
    public void ATrailFadesBehindItsObject()
    {
        var axe = _world.CreateObject("Axe").AddComponent<Trail>();
        _world.CreateObject("Camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -20);
        for (var i = 0; i < 10; i++)
        {
            axe.Transform.Position += new Vector3(0.1f, 0, 0);
            _world.Tick();
        }
        // The first point is laid down at 0.1 and the last at 1.0, so the trail is 0.9 long.
        Assert.Equal(0.9f, axe.Bounds.Size.X, 2);
        axe.IsEmitting = false;
        _world.Run(0.5f);
        // The ribbon itself is still handed to the picture, but without points.
        Assert.Empty(Assert.Single(_world.Graphics.Pictures[0].Ribbons).Points);
    }

    /// <summary>
    /// The effect is set in the callback, which runs before the component is created, so the system
    /// never wakes without one.
    /// </summary>
    private ParticleSystem Add(string effect, Transform? parent = null) =>
        _world.CreateObject(effect, parent).AddComponent<ParticleSystem>(system => system.Effect = _world.Content.Find<ParticleEffect>(effect)!);
}
