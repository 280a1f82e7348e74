namespace Tidemark.Game;

/// <summary>Gives the hero a stone of the portal, once in a game.</summary>
public sealed class PortalStoneDrop : AIEnemyDropBase
{
    [Authored] private ResourceType _resourceType;
    [Authored] private int _count = 1;
    [Authored] private string _placement = "";
    [Authored] private bool _deactivateIfUsed = true;

    public bool WasFound => GameSaveData.Current.WasPortalStoneFound(_resourceType) == true;

    /// <summary>It goes straight into his bag, however full that is.</summary>
    public override void Drop(bool isBoss)
    {
        if (Location.Instance?.PlayerCharacter is not { } player || _deactivateIfUsed && WasFound)
            return;
        var stone = Resource.Create(_resourceType, player.Transform.Position, _count, ResourceBehaviourType.DontWaste, _placement);
        player.ResourceCollector.ForceCollectResource(stone, true);
        var save = GameSaveData.Current;
        if (_resourceType == ResourceType.PortalStoneRed)
            save.RedPortalStoneWasFound = true;
        else if (_resourceType == ResourceType.PortalStoneGreen)
            save.GreenPortalStoneWasFound = true;
        else if (_resourceType == ResourceType.PortalStoneBlue)
            save.BluePortalStoneWasFound = true;
    }

    protected override void OnCreated()
    {
        if (_deactivateIfUsed)
            SceneObject.SetActive(!WasFound);
    }
}
