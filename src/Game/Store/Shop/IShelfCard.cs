namespace Tidemark.Game;

/// <summary>A card that has less to do while the player sees others.</summary>
internal interface IShelfCard
{
    void SetSeen(bool isSeen);
}
