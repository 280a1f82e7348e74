namespace Tidemark.Game;

/// <summary>Lets the player come aboard.</summary>
public interface GetOnBoatHandler
{
    void GetOnBoat();
}
