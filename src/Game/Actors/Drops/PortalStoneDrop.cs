namespace Tidemark.Game;

/// <summary>Gives the hero a special find, such as a stone of the portal or a fossil.</summary>
public sealed class PortalStoneDrop : AIEnemyDropBase, IResourceHolder
{
    private const float HeadlineTime = 1.6f;                // seconds

    [Authored] private ResourceType _resourceType;
    [Authored] private int _count = 1;
    [Authored] private string _placement = "";
    [Authored] private bool _deactivateIfUsed = true;

    public bool WasFound => ResourceHelper.IsFossil(_resourceType)
        ? GameSaveData.Current.WasFossilFound(_resourceType)
        : GameSaveData.Current.WasPortalStoneFound(_resourceType) == true;

    public Transform GetPose(ResourceType type) => Transform;

    /// <summary>The find is in the backpack at once, so that a player who leaves now keeps it.</summary>
    public override void Drop(bool isBoss)
    {
        if (Location.Instance?.PlayerCharacter is not { } player || _deactivateIfUsed && WasFound)
            return;
        var save = GameSaveData.Current;
        save.AddResource(ResourceStorage.PlayerStorageName, _resourceType, _count, _placement, force: true);
        ResourceView.Create(_resourceType, this, player.ResourceCollector);
        // Among all the gold of a boss the player would overlook a stone of the portal.
        if (!ResourceHelper.IsFossil(_resourceType))
            Moments.AnnounceKey("portal_stone_found_key", HeadlineTime);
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
