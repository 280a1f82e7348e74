/*
 * Tests when colliders report that they enter, stay in and leave each other. A Beach supplies
 * areas, which are triggers with a TriggerLog, and walkers, which have a body; a test moves or
 * switches them, ticks the world and compares what the logs took down. Overlaps are worked out in
 * the tick, so a change shows in the log after the next one. Take empties the log, so each check
 * sees just what is new.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class TriggerTests : IDisposable
{
    private static readonly Vector3 Far = new(40, 0, 0);
    private readonly Beach _beach = new();

    public void Dispose() => _beach.Dispose();

    [Theory]
    [InlineData("Player", "PlayerTrigger", true)]
    [InlineData("Player", "DefaultTrigger", true)]
    [InlineData("Projectile", "Default", true)]
    [InlineData("Resource", "ResourceTrigger", true)]
    [InlineData("InreriorObject", "InreriorObject", true)]
    [InlineData("Player", "Player", false)]
    [InlineData("Player", "ResourceTrigger", false)]
    [InlineData("PlayerTrigger", "DefaultTrigger", false)]
    public void OnlyLayersThatMeetReport(string walker, string area, bool reports)
    {
        // Both stand at the origin and overlap in each case, so the layers alone decide.
        var log = _beach.Area(Vector3.Zero, area);
        _beach.Walker(Vector3.Zero, walker);
        _beach.World.Tick();
        Assert.Equal(reports ? "+crab" : "", log.Take());
    }

    [Fact]
    public void EachColliderOfABodyEntersAndLeavesByItself()
    {
        var log = _beach.Area(Vector3.Zero);
        var crab = _beach.Walker(Far);
        var claw = _beach.Place("claw", new Vector3(0.5f, 0, 0), "Player", crab);
        claw.AddComponent<SphereCollider>(sphere => sphere.Radius = 0.1f);
        _beach.World.Tick();
        Assert.Equal("", log.Take());

        crab.Transform.Position = Vector3.Zero;
        _beach.World.Tick();
        Assert.Equal("+crab +claw", log.Take());
        Assert.Equal(crab, claw.GetComponent<Collider>()!.Body);

        // At 1.1 the crab is within 1 + 0.25 of the area and stays, while its claw, at 1.6, is
        // beyond 1 + 0.1 and leaves.
        crab.Transform.Position = new Vector3(1.1f, 0, 0);
        _beach.World.Tick();
        Assert.Equal("-claw", log.Take());
        crab.Transform.Position = Far;
        _beach.World.Tick();
        Assert.Equal("-crab", log.Take());
    }

    [Fact]
    public void CollidersOfOneBodyNeverMeetAndWithoutABodyNobodyReports()
    {
        var crab = _beach.Walker(Vector3.Zero);
        // The layers Player and PlayerTrigger do meet, so the silence here comes from the shared
        // body, and further down from there being no body at all.
        var own = _beach.Place("nose", Vector3.Zero, "PlayerTrigger", crab);
        own.AddComponent<SphereCollider>(sphere => sphere.IsTrigger = true);
        var log = own.AddComponent<TriggerLog>();
        var still = _beach.Area(Far);
        _beach.Wall(Far, Vector3.One, "Player");
        _beach.World.Tick();
        Assert.Equal("", log.Take() + still.Take());
    }

    [Fact]
    public void WhoChangesAreasLeavesTheOldOneFirst()
    {
        var old = _beach.Area(Vector3.Zero, name: "old");
        var next = _beach.Area(new Vector3(3, 0, 0), name: "next");
        var crab = _beach.Walker(Vector3.Zero);
        var log = crab.AddComponent<TriggerLog>();
        _beach.World.Tick();
        crab.Transform.Position = new Vector3(3, 0, 0);
        _beach.World.Tick();
        // Both changes fall into one tick, and the exit must still come before the enter.
        Assert.Equal("+old -old +next", log.Take());
        Assert.Equal("+crab -crab", old.Take());
        Assert.Equal("+crab", next.Take());
    }

    [Fact]
    public void WhoGoesOffJustVanishesAndEntersAgainWhenItComesBack()
    {
        var log = _beach.Area(Vector3.Zero);
        var crab = _beach.Walker(Vector3.Zero);
        _beach.World.Tick();
        Assert.Equal("+crab", log.Take());

        // Switching off forgets the overlap without an exit, which is why coming back counts as a
        // new enter.
        crab.SetActive(false);
        _beach.World.Run(0.1f);
        Assert.Equal("", log.Take());
        crab.SetActive(true);
        _beach.World.Tick();
        Assert.Equal("+crab", log.Take());

        // A listener alone hears nothing twice.
        log.Enabled = false;
        log.Enabled = true;
        // The area still knows the crab after its log went off and on, so no second enter follows;
        // and a destroyed visitor leaves without an exit, as one switched off does.
        _beach.World.Destroy(crab);
        _beach.World.Run(0.1f);
        Assert.Equal("", log.Take());
    }

    /// <summary>
    /// The crab waits at x = 2, beyond the 1.25 at which it would touch, and each change makes the
    /// two overlap. In the last case the crab also starts on a layer that the area does not meet.
    /// </summary>
    public static TheoryData<string, Action<SceneObject, SceneObject>> Changes => new()
    {
        { "a larger radius", (area, _) => area.GetComponent<SphereCollider>()!.Radius = 3 },
        { "a new centre", (area, _) => area.GetComponent<SphereCollider>()!.Center = new Vector3(2, 0, 0) },
        { "a moved area", (area, _) => area.Transform.Position = new Vector3(2, 0, 0) },
        { "a scaled area", (area, _) => area.Transform.LocalScale = new Vector3(3) },
        { "another layer", (_, crab) => { crab.Transform.Position = Vector3.Zero; crab.Layer = Layers.IndexOf("Player"); } },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void EveryChangeCountsFromTheNextStepOn(string what, Action<SceneObject, SceneObject> change)
    {
        var log = _beach.Area(Vector3.Zero);
        var crab = _beach.Walker(new Vector3(2, 0, 0), what == "another layer" ? "Resource" : "Player");
        _beach.World.Tick();
        Assert.Equal("", log.Take());
        change(log.SceneObject, crab);
        _beach.World.Tick();
        Assert.Equal("+crab", log.Take());
    }

    [Fact]
    public void AHandlerMaySwitchOffWhoIsStillToBeReported()
    {
        var log = _beach.Area(Vector3.Zero);
        var first = _beach.Walker(Vector3.Zero, name: "first");
        var second = _beach.Walker(Vector3.Zero, name: "second");
        var heard = second.AddComponent<TriggerLog>();
        // The handler runs while second's enter is still waiting. That report must be dropped for
        // both sides, and first, once destroyed, must not add an exit.
        log.Entered = _ =>
        {
            second.SetActive(false);
            _beach.World.Destroy(first);
        };
        _beach.World.Run(0.1f);
        Assert.Equal("+first", log.Take());
        Assert.Equal("", heard.Take());
    }

    [Fact]
    public void WhoStaysIsReportedInEveryStepBetween()
    {
        var stays = _beach.Area(Vector3.Zero).SceneObject.AddComponent<StayCounter>();
        var crab = _beach.Walker(Vector3.Zero);
        _beach.World.Tick();
        // The step of the enter does not count as a stay, and neither does the step of the exit
        // below. Half a second in between makes 30 steps.
        Assert.Equal(0, stays.Count);
        _beach.World.Run(0.5f);
        Assert.Equal(30, stays.Count);
        crab.Transform.Position = Far;
        _beach.World.Run(0.5f);
        Assert.Equal(30, stays.Count);
    }

    [Fact]
    public void WalkersAmongThousandsOfAreasTakeNoMemory()
    {
        for (var i = 0; i < 2000; i++)
            _beach.Area(new Vector3(i % 50 * 2, 0, i / 50 * 2)).Enabled = false;
        var crabs = Enumerable.Range(0, 30).Select(i => _beach.Walker(new Vector3(i, 0, i))).ToArray();
        // One full round beforehand lets the buffers grow, so the measured round, which takes the
        // same path, should need nothing new.
        WalkInACircle();
        Assert.Equal(0, Memory.TakenBy(() => WalkInACircle()));

        void WalkInACircle()
        {
            for (var tick = 0; tick < 240; tick++)
            {
                for (var i = 0; i < crabs.Length; i++)
                {
                    // Each crab starts i radians further round and makes one full turn in 240
                    // ticks, on a circle that lies inside the grid.
                    var (sin, cos) = MathF.SinCos(i + tick / 240f * MathF.Tau);
                    crabs[i].Transform.Position = new Vector3(40 + 20 * cos, 0, 40 + 20 * sin);
                }
                _beach.World.Tick();
            }
        }
    }

    /// <summary>
    /// Counts instead of writing lines, as a stay is reported in step after step.
    /// </summary>
    public sealed class StayCounter : Component
    {
        public int Count { get; private set; }

        protected internal override void OnTriggerStay(Collider other) => Count++;
    }
}
