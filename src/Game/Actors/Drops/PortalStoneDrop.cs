namespace Tidemark.Game;

/// <summary>Gives the hero a find, such as a stone of the portal or a fossil, which come only once in a game.</summary>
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

    /// <summary>Puts the find into the backpack at once, however full that is, so that a player who leaves now keeps it. The flight is only for the eye.</summary>
    public override void Drop(bool isBoss)
    {
        if (Location.Instance?.PlayerCharacter is not { } player || _deactivateIfUsed && WasFound)
            return;
        var save = GameSaveData.Current;
        save.AddResource(ResourceStorage.PlayerStorageName, _resourceType, _count, _placement, force: true);
        ResourceView.Create(_resourceType, this, player.ResourceCollector);
        // Announces a stone of the portal: among all the gold of a boss the player would overlook what he came for.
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
