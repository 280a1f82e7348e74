namespace Tidemark.Game;

/// <summary>A card that does less work while it is scrolled out of sight.</summary>
internal interface IShelfCard
{
    void SetSeen(bool isSeen);
}
