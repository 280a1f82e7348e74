namespace Tidemark.Engine.Tests.Chaos;

/// <summary>Does something unexpected in its callbacks now and then, and watches that they come in order.</summary>
public sealed class Meddler : StateBehaviour, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    private bool _isCreated, _isOn, _isStarted, _isGone;

    public IEnumerator<Wait> Wander()
    {
        Wait[] waits = [Wait.Frame, Wait.Seconds(0.1f), Wait.PhysicsStep, Wait.EndOfFrame, World.Tasks.Delay(0.05f)];
        foreach (var wait in waits)
        {
            yield return wait;
            Meddle(SceneObject.IsActiveInHierarchy && !_isGone);
        }
    }

    protected internal override void OnCreated()
    {
        Assert.False(_isCreated);
        _isCreated = true;
        Meddle(true);
    }

    protected internal override void OnEnabled()
    {
        Assert.True(_isCreated && !_isOn && !_isGone);
        _isOn = true;
        Meddle(true);
    }

    protected internal override void OnStarted()
    {
        Assert.False(_isStarted);
        _isStarted = true;
        Meddle(_isOn);
    }

    protected internal override void OnDisabled()
    {
        Assert.True(_isOn);
        _isOn = false;
        Meddle(true);
    }

    protected internal override void OnDestroyed()
    {
        Assert.True(_isCreated && !_isOn && !_isGone);
        _isGone = true;
        Meddle(true);
    }

    protected internal override void OnPhysicsStep() => Meddle(_isOn && _isStarted);
    protected internal override void OnUpdate() => Meddle(_isOn && _isStarted);
    protected internal override void OnLateUpdate() => Meddle(_isOn && _isStarted);
    protected internal override void OnTriggerEnter(Collider other) => Meddle(_isOn && other.IsActiveAndEnabled);
    protected internal override void OnTriggerExit(Collider other) => Meddle(_isOn && other.IsActiveAndEnabled);
    protected internal override void OnCollisionEnter(Collider? other) => Meddle(_isOn);

    protected internal override void OnEnter(Animator animator, StateInfo state) => Meddle(true);
    protected internal override void OnExit(Animator animator, StateInfo state) => Meddle(true);

    void IPointerDown.OnPointerDown(PointerEvent pointer) => Meddle(_isOn);
    void IPointerUp.OnPointerUp(PointerEvent pointer) => Meddle(_isOn);
    void IPointerClick.OnPointerClick(PointerEvent pointer) => Meddle(_isOn);
    void IDragBegin.OnDragBegin(PointerEvent pointer) => Meddle(_isOn);
    void IDrag.OnDrag(PointerEvent pointer) => Meddle(_isOn);
    void IDragEnd.OnDragEnd(PointerEvent pointer) => Meddle(_isOn);

    private void Meddle(bool isDue)
    {
        Assert.True(isDue);
        World.State<Chance>().Play?.MeddleSometimes();
    }

    /// <summary>Leads from a component to the play that it is part of.</summary>
    public sealed class Chance
    {
        public ChaosPlay? Play { get; set; }
    }
}
