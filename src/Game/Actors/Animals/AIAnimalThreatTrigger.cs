namespace Tidemark.Game;

/// <summary>The area around a creature in which it notices danger, or in which the hero takes up a weapon to hunt it.</summary>
public sealed class AIAnimalThreatTrigger : BehaviourTrigger<AIAnimalThreat>
{
    [Authored] private SphereCollider? _trigger;            // if null, found on this object
    [Authored] private TriggerBound? _triggerBound;
    [Authored] private SceneObject? _objectToEnable;        // seen while somebody is near
    [Authored] private bool _startHunt;                     // a hero who comes near takes up the weapon below
    [Authored(Names = typeof(WeaponNames))] private string _equipmentToUse = "";

    public string EquipmentToUse => _equipmentToUse;

    public void SetRadius(float radius)
    {
        _trigger ??= GetComponent<SphereCollider>();
        _trigger?.Radius = radius;
        _triggerBound?.SetRadius(radius);
    }

    public void ShowTriggerBound(bool show) => _triggerBound?.SceneObject.SetActive(show);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _objectToEnable?.SetActive(false);
    }

    protected override void OnDisabled()
    {
        if (_startHunt)
        {
            foreach (var threat in Targets)
                threat.PrepareToHunt(this, false);
        }
        base.OnDisabled();
    }

    protected override void OnBeginInteraction(AIAnimalThreat target) => Notice(target, true);
    protected override void OnEndInteraction(AIAnimalThreat target) => Notice(target, false);

    private void Notice(AIAnimalThreat threat, bool isNear)
    {
        if (_startHunt)
            threat.PrepareToHunt(this, isNear);
        _objectToEnable?.SetActive(isNear);
    }
}
