/*
 * Pins down which callbacks a component gets, and in what order, as objects are created, switched,
 * moved and destroyed. Each entry of Cases pairs an action on a Stage with the text that its
 * recorders must have written by the end. CallbacksFollowTheState runs the entries by name, each
 * on a fresh Stage whose first tick has already passed and whose notes are empty. The separate
 * tests cover refused calls, errors inside callbacks and triggers.
 */
namespace Tidemark.Engine.Tests;

public sealed class LifecycleTests
{
    /// <summary>
    /// A tick makes three rounds over the components, in the order in which they were enabled:
    /// physics step, update, late update.
    /// </summary>
    private const string QuietTick = "a step, b step, c step, a update, b update, c update, a late, b late, c late";

    /// <summary>What happens to the stage, and what its recorders write down.</summary>
    private static readonly Dictionary<string, (Action<Stage> Happens, string Notes)> Cases = new()
    {
        ["a quiet tick"] = (s => s.World.Tick(), QuietTick),
        ["created during an update"] = (s =>
        {
            // d wakes inside a's update, before b has its turn, but is started and updated from
            // the next tick on.
            s.A.Then["update"] = _ => s.Add("d");
            s.World.Tick();
            s.World.Tick();
        }, "a step, b step, c step, a update, d created, d enabled, b update, c update, a late, b late, c late, "
            + "d started, a step, b step, c step, d step, a update, b update, c update, d update, a late, b late, c late, d late"),
        ["created during a physics step"] = (s =>
        {
            // Starting also happens between the steps and the updates, so d joins this tick's
            // updates without having had a step.
            s.C.Then["step"] = _ => s.Add("d");
            s.World.Tick();
        }, "a step, b step, c step, d created, d enabled, d started, a update, b update, c update, d update, a late, b late, c late, d late"),
        ["switched off before its first frame"] = (s =>
        {
            var d = s.Add("d", s.C);
            // d goes off before it could be started. OnStarted is put off, not lost: it comes
            // once, in the first tick that finds d active.
            s.C.SceneObject.SetActive(false);
            s.World.Tick();
            s.TakeNotes();
            // With d's own switch off, c comes back alone; d is enabled by its own SetActive
            // afterwards.
            d.SceneObject.SetActive(false);
            s.C.SceneObject.SetActive(true);
            d.SceneObject.SetActive(true);
            s.World.Tick();
        }, "c enabled, d enabled, d started, a step, b step, c step, d step, a update, b update, c update, d update, a late, b late, c late, d late"),
        ["switched off before its turn"] = (s =>
        {
            // c is passed over in the round that is already running, and in the late round after
            // it.
            s.A.Then["update"] = _ => s.C.SceneObject.SetActive(false);
            s.World.Tick();
        }, "a step, b step, c step, a update, c disabled, b update, a late, b late"),
        ["switched off and on"] = (s =>
        {
            // Coming back puts a and b behind c in the order of all three rounds.
            s.A.SceneObject.SetActive(false);
            s.A.SceneObject.SetActive(true);
            s.World.Tick();
        }, "a disabled, b disabled, a enabled, b enabled, c step, a step, b step, c update, a update, b update, c late, a late, b late"),
        ["switches its object off when created"] = (s => s.Add("d", prepare: d => d.Then["created"] = _ => d.SceneObject.SetActive(false)), "d created"),
        ["switches itself off when enabled"] = (s =>
        {
            var d = s.Add("d", prepare: d => d.Then["enabled"] = _ => d.Enabled = false);
            Assert.False(d.IsActiveAndEnabled);
        }, "d created, d enabled, d disabled"),
        ["disabled from the start"] = (s => s.Add("d", prepare: d => d.Enabled = false), "d created"),
        ["never active"] = (s =>
        {
            s.A.SceneObject.SetActive(false);
            s.TakeNotes();
            // Under an inactive parent d is not even created, so its destruction writes nothing
            // either.
            s.World.Destroy(s.Add("d", s.A).SceneObject);
            s.World.Tick();
        }, "c step, c update, c late"),
        ["works until the end of the tick"] = (s =>
        {
            // Asking twice, or also for a child of a dying object, must not repeat any callback.
            // Until the tick ends, all of them stay alive and working.
            s.World.Destroy(s.A.SceneObject);
            s.World.Destroy(s.A.SceneObject);
            s.World.Destroy(s.B.SceneObject);
            Assert.True(s.A.IsAlive());
            s.World.Tick();
            Assert.False(s.B.IsAlive());
        }, QuietTick + ", a disabled, b disabled, a destroyed, b destroyed"),
        ["destroyed while others are"] = (s =>
        {
            // An object destroyed by a callback of the clean-up still goes in the same tick, after
            // the family that is being taken down.
            s.A.Then["destroyed"] = _ => s.World.Destroy(s.C.SceneObject);
            s.World.Destroy(s.A.SceneObject);
            s.World.Tick();
        }, QuietTick + ", a disabled, b disabled, a destroyed, b destroyed, c disabled, c destroyed"),
        ["pulled out of a dying object"] = (s =>
        {
            // b leaves while its parent is being disabled, and so escapes both callbacks and stays
            // active.
            s.A.Then["disabled"] = _ => s.B.Transform.SetParent(null);
            s.World.Destroy(s.A.SceneObject);
            s.World.Tick();
            Assert.True(s.B.IsActiveAndEnabled);
        }, QuietTick + ", a disabled, a destroyed"),
        ["one component destroyed"] = (s =>
        {
            s.World.Destroy(s.A);
            s.World.Tick();
            Assert.Null(s.A.SceneObject.GetComponent<Recorder>());
        }, QuietTick + ", a disabled, a destroyed"),
        ["moved under an inactive parent and back"] = (s =>
        {
            s.A.SceneObject.SetActive(false);
            s.C.Transform.SetParent(s.A.Transform);
            s.C.Transform.SetParent(null);
        }, "a disabled, b disabled, c disabled, c enabled"),
        ["the window is hidden, shown and closed"] = (s =>
        {
            // b's component is off but its object is active, so it still hears pause, focus and
            // quit, while c's inactive object hears none of them. The second pause changes nothing
            // and is not passed on. Closing pauses once more before it quits.
            s.B.Enabled = false;
            s.C.SceneObject.SetActive(false);
            s.World.ReportPause(true);
            s.World.ReportPause(true);
            s.World.ReportPause(false);
            s.World.ReportFocus(false);
            s.World.Dispose();
        }, "b disabled, c disabled, a paused, b paused, a resumed, b resumed, a unfocused, b unfocused, a paused, b paused, a quit, b quit, "
            + "a disabled, a destroyed, b destroyed, c destroyed"),
    };

    public static TheoryData<string> Names => [.. Cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void CallbacksFollowTheState(string name)
    {
        using var stage = new Stage();
        Cases[name].Happens(stage);
        // The notes are read before the stage is disposed, so the callbacks of that clean-up don't
        // count.
        Assert.Equal(Cases[name].Notes, stage.TakeNotes());
    }

    [Fact]
    public void NothingCanBePutUnderWhatIsGone()
    {
        using var stage = new Stage();
        stage.World.Destroy(stage.A.SceneObject);
        stage.World.Tick();
        Assert.Throws<ObjectDisposedException>(() => stage.C.Transform.SetParent(stage.A.Transform));
        Assert.Throws<ObjectDisposedException>(() => stage.Add("d", stage.A));
        Assert.Throws<ObjectDisposedException>(() => stage.A.SceneObject.AddComponent<Recorder>());
        // An object made with new belongs to no world. Assert.Throws wants the exact type, so this
        // case can't pass with the ObjectDisposedException used above, although that derives from
        // InvalidOperationException.
        Assert.Throws<InvalidOperationException>(() => stage.C.Transform.SetParent(new SceneObject("template").Transform));
        Assert.Throws<InvalidOperationException>(() => stage.World.Destroy(new SceneObject("template")));
    }

    [Fact]
    public void AnErrorStaysWithItsComponent()
    {
        using var stage = new Stage();
        stage.World.ThrowsErrors = false;
        using var log = new LogCapture();
        stage.B.Then["update"] = _ => throw new InvalidDataException("no bananas");
        stage.World.Tick();
        Assert.Equal("Recorder on 'a/b': no bananas", Assert.Single(log.Errors));
        // The recorder writes before it throws, and b still gets its late update, so the notes are
        // those of a quiet tick.
        Assert.Equal(QuietTick, stage.TakeNotes());

        stage.World.ThrowsErrors = true;
        // The hook was used up by the first tick and has to be hung on again.
        stage.B.Then["update"] = _ => throw new InvalidDataException("no bananas");
        Assert.Throws<InvalidDataException>(stage.World.Tick);
    }

    [Fact]
    public void TriggersReachBothSidesWhileTheyAreOn()
    {
        using var stage = new Stage();
        var (area, visitor) = (stage.A.SceneObject.AddComponent<SphereCollider>(), stage.C.SceneObject.AddComponent<SphereCollider>());
        stage.World.ReportTrigger(TriggerPhase.Enter, area, visitor);
        // This switches off the recorder, not the collider, so the exit still reaches a but no
        // longer c.
        stage.C.Enabled = false;
        stage.World.ReportTrigger(TriggerPhase.Exit, area, visitor);
        Assert.Equal("a enter c, c enter a, c disabled, a exit c", stage.TakeNotes());
    }
}
