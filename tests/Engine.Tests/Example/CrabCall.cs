namespace Tidemark.Engine.Tests;

/// <summary>Sends the crab to its goal when the button beside it is clicked.</summary>
public sealed class CrabCall : Component
{
    [Authored] private NavAgent _crab = null!;
    [Authored] private Transform _goal = null!;

    protected internal override void OnCreated() => GetComponent<Button>()!.Clicked += () => _crab.SetDestination(_goal.Position);
}
