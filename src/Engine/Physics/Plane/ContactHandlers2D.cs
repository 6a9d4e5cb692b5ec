namespace Engine;

// Contacts of 2D colliders reach only these handlers, by the same rules as their 3D counterparts.

public interface ITriggerEnter2D
{
    void TriggerEnter2D(Contact2D contact);
}

public interface ITriggerStay2D
{
    void TriggerStay2D(Contact2D contact);
}

public interface ITriggerExit2D
{
    void TriggerExit2D(Contact2D contact);
}

public interface ICollisionEnter2D
{
    void CollisionEnter2D(Contact2D contact);
}

public interface ICollisionStay2D
{
    void CollisionStay2D(Contact2D contact);
}

public interface ICollisionExit2D
{
    void CollisionExit2D(Contact2D contact);
}
