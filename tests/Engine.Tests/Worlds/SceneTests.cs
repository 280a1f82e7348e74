/*
 * Checks how scenes are loaded, left and searched, which world is the current one, and that worlds
 * and scenes go away completely. The constructor writes two small scenes, Old with two roots and
 * New with one. The Recorder components in them run callbacks that the tests put into Then under
 * names such as "update" and "late". Since the world throws errors, a failure in a callback
 * reaches the test.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tidemark.Engine.Tests;

public sealed class SceneTests : IDisposable
{
    private readonly World _world;

    public SceneTests()
    {
        var content = new ContentLibrary(typeof(SceneTests).Assembly);
        content.AddText("Old.scene.yaml", "/Crab: { Recorder }\n/Gull: { Recorder }");
        content.AddText("New.scene.yaml", "/Crab: { Recorder }");
        _world = new World(content) { ThrowsErrors = true };
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void ALevelIsChangedWithoutAnEmptyFrame()
    {
        var old = _world.LoadScene("Old");
        var crab = old.GetComponent<Recorder>()!;
        var gull = old.Roots[1];
        // The gull belongs to Old but has to outlive it, and is found before the crab of New at
        // the end.
        _world.Keep(gull);
        _world.Tick();
        var order = new List<string>();
        _world.SceneUnloaded += scene => order.Add($"{scene} gone");
        _world.SceneLoaded += scene => order.Add($"{scene} there");
        crab.Then["update"] = _ => Change();
        crab.Then["late"] = _ => order.Add("the frame is finished");
        // All of it happens in this one tick. The change begins in the update, the unloading waits
        // until the late callbacks are through, and what follows the await loads New before the
        // tick returns. No frame is left without a level.
        _world.Tick();

        Assert.Equal(["the frame is finished", "Old gone", "New there"], order);
        Assert.Equal("New", _world.ActiveScene.Name);
        Assert.Equal([gull, _world.FindScene("New")!.Roots[0]], _world.FindAll<Recorder>().Select(found => found.SceneObject));

        async void Change()
        {
            await _world.UnloadSceneAsync(old);
            _world.LoadScene("New");
        }
    }

    [Fact]
    public void TheOldestActiveOneIsFound()
    {
        var first = _world.LoadScene("Old");
        var second = _world.LoadScene("New");
        Assert.Same(first.Roots[0].GetComponent<Recorder>(), _world.Find<Recorder>());
        first.Roots[0].SetActive(false);
        // A disabled component on an active object is still found. Only the object being inactive
        // hides it.
        first.Roots[1].GetComponent<Recorder>()!.Enabled = false;
        Assert.Same(first.Roots[1].GetComponent<Recorder>(), _world.Find<Recorder>());
        first.Roots[1].SetActive(false);
        Assert.Same(second.Roots[0].GetComponent<Recorder>(), _world.Find<Component>(includeInactive: false)!.GetComponent<Recorder>());
        Assert.Equal(3, _world.FindAll<Recorder>(includeInactive: true).Count);
    }

    [Fact]
    public void NewObjectsStandInTheActiveScene()
    {
        var first = _world.LoadScene("Old");
        var second = _world.LoadScene("New");
        // Loading a second scene does not make it the active one; the first stays so until it is
        // changed by hand.
        Assert.Same(first, _world.CreateObject("x").Scene);
        _world.Run(1);
        _world.ActiveScene = second;
        Assert.Same(second, _world.CreateObject("x").Scene);
        // A second had passed, so the zero shows that changing the active scene starts the level
        // time anew.
        Assert.Equal(0, _world.Clock.LevelTime);
    }

    [Fact]
    public void WorldsOfOneThreadReplaceEachOther()
    {
        Assert.Same(_world, World.Current);
        using (var inner = new World())
        {
            Assert.Same(inner, World.Current);
            // A state is made once for each world and type, so the inner world does not share the
            // list of the outer one.
            Assert.NotSame(inner.State<List<int>>(), _world.State<List<int>>());
            Assert.Same(inner.State<List<int>>(), inner.State<List<int>>());
        }
        Assert.Same(_world, World.Current);
        // Begins as true, so that the test passes only if the other thread has really written
        // false. The current world is known only to the thread that made it.
        var hasElsewhere = true;
        var other = new Thread(() => hasElsewhere = World.HasCurrent);
        other.Start();
        other.Join();
        Assert.False(hasElsewhere);
    }

    /// <summary>
    /// The exception of the constructor must come out as it is. Assert.Throws wants the exact type
    /// and would not accept one wrapped in another.
    /// </summary>
    [Fact]
    public void WhyAStateCannotBeMadeIsToldInItsOwnWords() => Assert.Throws<InvalidDataException>(_world.State<Unmade>);

    [Fact]
    public void NothingHoldsASceneThatIsLeftInAPause()
    {
        // No physics step runs at a scale of 0, so nothing that waits for one may keep the scene
        // alive.
        _world.Clock.TimeScale = 0;
        var crab = MoveAndLeave();
        // One collection may not be enough, as objects with finalizers are freed only by a later
        // one. The loop ends as soon as the crab is gone.
        for (var round = 0; round < 3 && crab.IsAlive; round++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.False(crab.IsAlive);
    }

    [Fact]
    public void AWorldEndsEvenWhenSomebodyFails()
    {
        var inner = new World() { ThrowsErrors = true };
        inner.CreateObject("x").AddComponent<Recorder>().Then["quit"] = _ => throw new InvalidDataException();
        Assert.Throws<InvalidDataException>(inner.Dispose);
        // Though Dispose threw, the inner world has given its place back to the outer one.
        Assert.Same(_world, World.Current);
    }

    // In a method of its own, so that no variable of the test holds on to it.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference MoveAndLeave()
    {
        var scene = _world.LoadScene("Old");
        var crab = scene.Roots[0];
        crab.AddComponent<BoxCollider>();
        crab.AddComponent<NavAgent>().SetDestination(Vector3.One);
        _world.Tick();
        // The ray hits the crab, so physics does know it before it is moved and left.
        Assert.True(_world.Physics.Raycast(new Vector3(0, 9, 0), -Vector3.UnitY, out _));
        crab.Transform.Position = Vector3.One;
        _ = _world.UnloadSceneAsync(scene);
        _world.Tick();
        return new WeakReference(crab);
    }

    private sealed class Unmade
    {
        public Unmade() => throw new InvalidDataException();
    }
}
