using System.Numerics;

namespace Tidemark.Engine.Tests.Animation;

public sealed class AnimatorTests : IDisposable
{
    private readonly ContentLibrary _content = new(typeof(AnimatorTests).Assembly);
    private readonly World _world;
    private readonly Animator _animator;
    private readonly Woodcutter _cutter;

    public AnimatorTests()
    {
        _content.AddText("Man.model.yaml", """
            parts:
              - joint: body
                at: 0 1 0
                box: 1
                parts: [{ joint: arm.r, at: 1 0 0, box: 1, mirror: true }, { joint: head, at: 0 1 0, box: 1 }]
              - { joint: leg.r, at: 0.2 1 0, mirror: true, box: 0.3 }
            """);
        _content.AddText("Man.animation.yaml", """
            clips:
              idle: {}
              walk:
                length: 0.5
                opposite: true
                events: { 0: Step, 0.25: Step }
                tracks: { leg.l: { turn: { 0: -40 0 0, 0.25: 40 0 0, 0.5: -40 0 0 } }, body: { move: { 0: 0 0.5 0 } } }
              chop: { length: 0.5, events: { 0.3: Hit }, tracks: { arm.r: { turn: { 0: 0 0 0, 0.25: 0 0 90 } } } }
              fill: { tracks: { body: { move: { 0: 0 0 0, 1: 0 0 4 } } } }
            layers: { arms: [arm.l, arm.r] }
            states:
              Idle: { clip: idle, to: { Walk: Speed > 0.1 } }
              Walk: { clip: walk, speed: Speed, to: { Idle: Speed <= 0.1 } }
              Chop: { clip: chop, layer: arms, next: Idle }
              Fill: { clip: fill, share: Value, blend: 0 }
              Dead: { clip: chop, stays: true }
            any: { Chop: Chop, Dead: Die and not IsSafe }
            """);
        _content.AddText("Wood.scene.yaml", """
            /Camera: { Camera, position: 0 1 -10 }
            /Man: { Model: Man, Animator: Man, Woodcutter, WalkDiary: { states: Walk }, /arm.r: { position: 1 0 0 }, /head }
            """);
        _world = new World(_content) { ThrowsErrors = true };
        var man = _world.LoadScene("Wood").Find("Man")!;
        (_animator, _cutter) = (man.GetComponent<Animator>()!, man.GetComponent<Woodcutter>()!);
        _world.Tick();
    }

    private Vector3 Hand => _animator.Joint("arm.r")!.Position;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void ConditionsLeadFromStateToState()
    {
        _animator.SetFloat("Speed", 1);
        _animator.SetFloat("Unheard", 1);
        _world.Run(0.4f);
        Assert.Equal("Walk", _animator.CurrentState().Name);
        Assert.Equal(2, _cutter.Steps);
        Assert.Equal(1.5f, _animator.Joint("body")!.Position.Y, 0.01f);
        _animator.SetFloat("Speed", 0);
        _world.Run(0.4f);
        Assert.Equal("Idle", _animator.CurrentState().Name);
        Assert.Equal(1, _animator.Joint("body")!.Position.Y, 0.01f);
    }

    [Fact]
    public void ArmsChopWhileLegsWalk()
    {
        _animator.SetFloat("Speed", 1);
        _world.Run(0.2f);
        _animator.SetTrigger("Chop");
        _world.Run(0.4f);
        Assert.Equal("Walk", _animator.CurrentState().Name);
        Assert.Equal("Chop", _animator.CurrentState("arms").Name);
        Assert.Equal(1, _cutter.Hits);
        // A metre out along the arm, which points up now.
        Assert.Equal(new Vector3(1, 2.5f, 0), Hand, new Near(0.02f));
        _world.Run(0.5f);
        Assert.Equal("", _animator.CurrentState("arms").Name);
        Assert.Equal(new Vector3(2, 1.5f, 0), Hand, new Near(0.02f));
        Assert.Equal(1, _cutter.Hits);
    }

    [Fact]
    public void ATriggerWaitsUntilAChangeTakesItOrSomebodyClearsIt()
    {
        _animator.SetBool(Animator.Id("IsSafe"), true);
        _animator.SetTrigger("Die");
        _world.Run(0.2f);
        Assert.Equal("Idle", _animator.CurrentState().Name);
        _animator.SetBool(Animator.Id("IsSafe"), false);
        _world.Tick();
        Assert.Equal("Dead", _animator.CurrentState().Name);
        Assert.False(_animator.GetBool(Animator.Id("Die")));

        _animator.Play("Idle");
        _animator.SetTrigger("Die");
        _animator.ResetTrigger(Animator.Id("Die"));
        _world.Run(0.2f);
        Assert.Equal("Idle", _animator.CurrentState().Name);
    }

    [Fact]
    public void AParameterCanSayHowFullAPoseIs()
    {
        _animator.Play("Fill");
        _animator.SetFloat("Value", 0.5f);
        _animator.Advance(0);
        Assert.Equal(2, _animator.Joint("body")!.Position.Z, 0.01f);
        Assert.Equal("fill", _animator.Clips[3].Name);
    }

    [Fact]
    public void SwitchingTheFigureOffLetsItBeginAfresh()
    {
        _animator.SetFloat("Speed", 1);
        _world.Run(0.2f);
        _animator.SceneObject.SetActive(false);
        _world.Tick();
        _animator.SceneObject.SetActive(true);
        _world.Tick();
        Assert.Equal("Idle", _animator.CurrentState().Name);
        Assert.Equal(0, _animator.GetFloat(Animator.Id("Speed")));
    }

    [Fact]
    public void WhatNoCameraSeesKeepsItsTimeButNotItsPose()
    {
        _world.Find<Camera>()!.Transform.Rotation = Vectors.Turn(0, 180, 0);
        _world.Tick();
        _animator.SetFloat("Speed", 1);
        _world.Run(0.4f);
        Assert.Equal(2, _cutter.Steps);
        Assert.Equal(1, _animator.Joint("body")!.Position.Y, 0.01f);
        _world.Find<Camera>()!.Transform.Rotation = Quaternion.Identity;
        _world.Tick();
        Assert.Equal(1.5f, _animator.Joint("body")!.Position.Y, 0.01f);
    }

    [Fact]
    public void AHiddenJointHidesWhatItCarries()
    {
        var shown = _world.Graphics.Pictures[0].Meshes.Single();
        var (head, body) = (Find("head"), Find("body"));
        Assert.Equal(1, shown.Joints![head].M11, 0.01f);
        _animator.Joint("head")!.SceneObject.SetActive(false);
        _world.Tick();
        Assert.Equal(0, shown.Joints![head].M11);
        Assert.Equal(1, shown.Joints![body].M11, 0.01f);

        int Find(string joint) => Array.FindIndex(shown.Mesh.Joints, known => known.Name == joint);
    }

    /// <summary>The bounds of a figure must follow its pose, or a part of its shadow would stay behind.</summary>
    [Fact]
    public void AFigureIsSoughtWhereItsPoseReaches()
    {
        var shown = _world.Graphics.Pictures[0].Meshes.Single();
        Assert.False(shown.Bounds.Contains(new Vector3(0, 2, 4)));
        _animator.SetFloat("Value", 1);
        _animator.Play("Fill");
        _world.Tick();
        Assert.True(shown.Bounds.Contains(new Vector3(0, 2, 4)));
    }

    [Fact]
    public void BehavioursHearOfTheirStates()
    {
        _animator.SetFloat("Speed", 1);
        _world.Run(0.1f);
        _animator.SetFloat("Speed", 0);
        _world.Run(0.1f);
        Assert.Equal("Walk+ Walk- ", _cutter.GetComponent<WalkDiary>()!.Text);
    }

    [Theory]
    [InlineData("states: { A: { clip: wlak } }", "There is no clip 'wlak'. Did you mean 'walk'?")]
    [InlineData("states: { A: { clip: walk, next: B } }", "There is no state 'B'.")]
    [InlineData("states: { A: { clip: walk, speed: fast or slow } }", "'fast or slow' is not a speed")]
    public void MistakesAreFoundWhenTheFileIsRead(string states, string message)
    {
        _content.AddText("Wrong.animation.yaml", "clips: { walk: {} }\n" + states);
        var error = Assert.Throws<ContentException>(() => _content.Find<FigureAnimation>("Wrong"));
        Assert.Contains(message, error.Message);
    }

    [Fact]
    public void PlayingTakesNoMemory()
    {
        _animator.SetFloat("Speed", 1);
        _world.Run(2);
        Assert.Equal(0, Memory.TakenBy(() => _world.Run(2)));
    }
}
